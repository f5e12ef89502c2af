/*
 * Draws small embroidery motifs as SVG markup in one or two colours. `motif` looks up a drawing by
 * name, runs it with the colours and hands the markup to the sheet, which gives back an id for
 * `copy` or `stamp`. Several drawings turn one shared petal about its foot.
 */
import { line, oval, shape, type Sheet } from './sheet';

/** Embroidery motifs in a square of 100 around 0. */
type Motif = 'flower' | 'paisley' | 'lotus' | 'diamond' | 'arch' | 'leaf' | 'bead' | 'sprig';

const petal = 'M0 0C-14 -14 -12 -34 0 -42C12 -34 14 -14 0 0Z';
/**
 * The turn is about 0, the foot of the petal, so petals at different angles meet there. A scale of
 * 1.05 moves the tip from 42 to 44.1 units out.
 */
const turned = (data: string, angle: number, colour: string, scale = 1) =>
  shape(data, colour, { transform: `rotate(${angle}) scale(${scale})` });

function flower(colour: string, heart: string): string {
  const ring = Array.from({ length: 6 }, (_, i) => turned(petal, i * 60, colour));
  return ring.join('') + oval([0, 0], 9, 9, heart);
}

const drawings: Record<Motif, (colour: string, heart: string) => string> = {
  flower,
  paisley: (colour, heart) =>
    shape(
      'M-6 44C-38 40 -40 2 -14 -12C4 -22 10 -34 2 -46C30 -36 38 -8 32 14C28 34 12 46 -6 44Z',
      colour,
    ) + shape('M-4 30C-20 26 -20 6 -6 0C8 -4 16 2 16 12C14 24 6 32 -4 30Z', heart),
  // The outer petals come first, so that the upright one, at angle 0, lies on top.
  lotus: (colour, heart) =>
    [-64, 64, -34, 34, 0].map((angle) => turned(petal, angle, colour, 1.05)).join('') +
    shape('M-30 8C-10 20 10 20 30 8C14 34 -14 34 -30 8Z', heart),
  diamond: (colour, heart) =>
    shape('M0 -46L30 0L0 46L-30 0Z', colour) + shape('M0 -20L12 0L0 20L-12 0Z', heart),
  arch: (colour, heart) =>
    line('M-44 50V-4C-44 -26 -18 -28 0 -48C18 -28 44 -26 44 -4V50', colour, 7) +
    `<g transform="translate(0 30) scale(.8)">${turned(petal, 0, colour, 1.3)}${turned(petal, -48, colour)}${turned(petal, 48, colour)}</g>` +
    oval([0, 32], 6, 6, heart),
  leaf: (colour) => shape('M-40 18C-20 -26 20 -26 40 -18C24 24 -14 30 -40 18Z', colour),
  bead: (colour) => oval([0, 0], 26, 26, colour),
  sprig: (colour, heart) =>
    line('M0 46C4 20 -4 0 0 -14', colour, 5) +
    [-40, 0, 40]
      .map((a) => `<g transform="translate(0 -12)">${turned(petal, a, colour, 0.8)}</g>`)
      .join('') +
    `<g transform="translate(0 26)">${turned(petal, -70, heart, 0.7)}${turned(petal, 70, heart, 0.7)}</g>`,
};

/**
 * Returns an id, not markup. The sheet keys symbols by their content, so the same motif in the
 * same colours is stored once.
 */
export function motif(sheet: Sheet, name: Motif, colour: string, heart: string): string {
  return sheet.symbol(drawings[name](colour, heart));
}
