/*
 * Turns a handful of plain colours into everything the drawings are painted with. A colour word
 * picks a row of five; its first two colours grow into fabrics with a shade and a light of their
 * own, the other three stay plain strings. Skin is made in the same way from a random base, so
 * that its tones stay related to each other.
 */
import { lightnessOf, mix, tone } from './core/colour';
import type { Fabric } from './core/cloth';
import type { Random } from './core/random';

export interface Palette {
  main: Fabric;
  /** The second fabric: a dupatta, a lining, a cushion's piping. */
  second: Fabric;
  /** Zari, brass and jewellery. */
  metal: string;
  /** Small strong touches: stones, lips, flowers. */
  accent: string;
  wall: string;
}

/** main, second, metal, accent, wall */
const colours = {
  rose: ['#c2476b', '#f0b9a8', '#e3b872', '#8f1f45', '#ecd3cb'],
  ivory: ['#efe4d2', '#c39a4e', '#c99f5a', '#a23b3b', '#d8c3ae'],
  emerald: ['#0f6b52', '#e39a2d', '#e0b566', '#b3263a', '#e3cdb2'],
  midnight: ['#24305e', '#8c9cc9', '#d8bd86', '#b8405e', '#c9cbd6'],
  gold: ['#c8963e', '#8c2f39', '#f0d08c', '#7c1f30', '#ead9bd'],
  crimson: ['#a51c30', '#e0913f', '#e9bf6c', '#0f6b52', '#e6c9b6'],
  lilac: ['#a78bc4', '#e9c9d8', '#d9bf95', '#7a4a96', '#ded5e4'],
  sage: ['#8fa487', '#efe0c8', '#c9a566', '#a8563f', '#dadccb'],
  saffron: ['#e08a1e', '#b32650', '#f2cd7e', '#a31f48', '#f0dcb8'],
  blush: ['#e8b4a6', '#f5e3d5', '#cfa36a', '#b5495b', '#ecd9cf'],
  black: ['#26232a', '#8d1f3c', '#d6b57a', '#b3263a', '#cfc5bc'],
  teal: ['#14707a', '#e0653c', '#dfba78', '#c23b4e', '#cfdcd8'],
  coral: ['#e56a54', '#f7cfa6', '#e3b872', '#a8283f', '#f1d8c9'],
  mustard: ['#d0a02c', '#3f6b5c', '#f0d28a', '#8f2d3a', '#ece0c2'],
  wine: ['#6b1c3a', '#d98c96', '#dcb271', '#b8324f', '#dcc5be'],
  powder: ['#9db9d1', '#f0ddd0', '#cfb183', '#b5566a', '#d8e0e6'],
} as const;

type ColourWord = keyof typeof colours;
/**
 * The names come from the table itself, so a new row extends both the type and this list. The cast
 * is needed because Object.keys gives plain strings.
 */
export const palettes = Object.keys(colours) as ColourWord[];

export function fabricOf(colour: string, sheen = 0.6): Fabric {
  // White cloth in plain grey shade looks dirty.
  const pale = lightnessOf(colour) > 0.84;
  // Both shades blend in a tint instead of only darkening: a warm brown for pale cloth, a deep
  // purple for the rest. The light leans towards cream, whatever the main colour is.
  return {
    main: colour,
    shade: pale
      ? mix(tone(colour, 0.6, 1.7), '#8a5a44', 0.4)
      : mix(tone(colour, 0.52, 1.05), '#3a1630', 0.14),
    light: mix(tone(colour, 1.3, 0.9), '#fff3e0', 0.45),
    sheen,
  };
}

export function paletteOf(word: ColourWord): Palette {
  // Rows are read by position. All five entries are strings, so two colours swapped in a row would
  // still compile and simply paint the wrong parts.
  const [main, second, metal, accent, wall] = colours[word];
  return { main: fabricOf(main), second: fabricOf(second), metal, accent, wall };
}

export interface Skin {
  main: string;
  shade: string;
  light: string;
  blush: string;
  lip: string;
}

const skins = ['#e0ae85', '#d6a078', '#cb9069', '#bd7f59', '#a96d49', '#8f5a3c'];

const lipsticks = ['#a8283f', '#b8405e', '#8f1f35', '#b5566a', '#a63d34'];

export function skinOf(random: Random): Skin {
  // The skin is drawn before the lipstick. Another draw in between, or a changed order, would give
  // other faces for the same seed.
  const main = random.pick(skins);
  const lipstick = random.pick(lipsticks);
  // Each tone is mixed from the main colour, the lips too, so one lipstick looks different on each
  // skin.
  return {
    main,
    shade: mix(tone(main, 0.74, 1.15), '#7a2a38', 0.16),
    light: mix(tone(main, 1.14, 0.95), '#ffe6cc', 0.3),
    blush: mix(main, '#c8443f', 0.5),
    lip: mix(mix(main, lipstick, 0.72), '#7a1f2c', 0.15),
  };
}
