/*
 * Dresses the figure in a sherwani, a kurta or a waistcoat. The first two hand `longCoat` a
 * callback that decorates the cloth, then add collar, buttons and perhaps a scarf to the Outfit it
 * returns; the waistcoat builds its own kurta and lays a jacket over it. Collar and buttons go
 * into `jewels`, apart from the garment in `on`.
 */
import type { Fabric, Surface } from '../core/cloth';
import { band, selvedge } from '../core/embroidery';
import { bothSides, lerp, points, type Point } from '../core/curve';
import { gathers, shadeOn } from '../core/gathers';
import type { Random } from '../core/random';
import { copy, line, oval, shape, type Sheet } from '../core/sheet';
import type { Body } from '../figure/body';
import type { Outfit } from '../figure/figure';
import { fabricOf, type Palette } from '../palettes';
import { sleeve } from './sleeve';
import { stole } from './stole';
import { frontOf, garment, piece, seam, slit, trousers, type Cut } from './tailoring';
import { turban } from './turban';
import { butis } from './zari';

const linen = ['#f1e8da', '#ece0cd', '#e8e2d8'];

export function buttons(
  body: Body,
  [from, to]: readonly [number, number],
  count: number,
  colour: string,
): string {
  return Array.from({ length: count }, (_, i) => {
    // Both ends get a button: 8 from 172 to 392 stand about 31.4 apart. A single button sits at
    // `from`, since i / (count - 1) would be 0 / 0.
    const at = body.place([2, lerp(from, to, count > 1 ? i / (count - 1) : 0)]);
    return (
      oval(at, 2.1, 2.1, colour) +
      oval([at[0] - 0.6, at[1] - 0.6], 0.7, 0.7, '#fff', { 'fill-opacity': 0.6 })
    );
  }).join('');
}

/** The stand-up collar that closes a sherwani or a bandhgala. */
function standCollar(body: Body, fabric: Fabric, trim: string): string {
  // One half of the collar as a closed outline; `bothSides` supplies the other. `edge` retraces
  // its front and upper rim as an open line, so the two lists must change together.
  const half = points([0, 158, 12, 152, 24, 142, 21, 116, 10, 122, 1, 130]);
  const edge = points([1, 158, 1, 130, 10, 122, 21, 116]);
  const [near, far] = [fabric.main, fabric.shade];
  return bothSides(half)
    .map((side, i) => {
      // The comparison with 0 binds first, so this reads (i === 0) === (facing < 0). One half is
      // lit and the other shaded, and they swap when the figure faces the other way.
      const lit = (i === 0) === body.pose.facing < 0;
      const tint = { stroke: fabric.shade, 'stroke-width': 0.8, 'stroke-opacity': 0.6 };
      // Both halves get this layer, but on the lit one its opacity is 0 and it can't be seen.
      const shadow = shape(piece(body, side), far, { 'fill-opacity': lit ? 0 : 0.42 });
      return shape(piece(body, side), near, tint) + shadow;
    })
    .concat(bothSides(edge).map((side) => line(seam(body, side), trim, 1.5)))
    .join('');
}

/**
 * The leg measure given to `trousers` for tight legs, shared by the long coat and the waistcoat so
 * that both look alike below the hem.
 */
const CHURIDAR = 11.5;

/** What sherwani and kurta share: a long coat, a collar, tight trousers. */
function longCoat(
  sheet: Sheet,
  random: Random,
  body: Body,
  colours: Palette,
  below: Fabric,
  pattern: (surface: Surface, front: number, shade: (u: number, v: number) => number) => string,
): Outfit {
  const { main, metal } = colours;
  const cut: Cut = { neck: 'high', hem: random.between(630, 680), from: 392, flare: 55, ease: 4 };
  const folds = gathers(random, 3, { from: [0.46, 0.66], width: 0.34, bow: 0.01 });
  // The callback gets the front line and the shading of these very folds, so its flowers sit and
  // darken with the cloth. The slit is added afterwards, over the pattern.
  const on = garment(
    sheet,
    body,
    cut,
    main,
    folds,
    (surface) => pattern(surface, frontOf(body), shadeOn(folds)) + slit(surface, main, 0.7),
  );
  return {
    on: trousers(sheet, body, below, CHURIDAR, cut.hem) + on,
    sleeve: (arm) => sleeve(sheet, body, arm, main, { length: 0.98, ease: 2.5, border: metal }),
  };
}

export function sherwani(sheet: Sheet, random: Random, body: Body, colours: Palette): Outfit {
  const { main, second, metal } = colours;
  const dense = random.chance(0.5);
  const below = fabricOf(random.pick(['#efe4d2', '#e9dcc6', second.main]));
  // Flowers either cover the coat down to 0.94 or stay on the chest, above 0.34. The thin dark
  // strip comes after the metal one and would be hidden if the order were turned round.
  const coat = longCoat(sheet, random, body, colours, below, (surface, front, shade) =>
    [
      dense
        ? butis(sheet, random, surface, colours, [0.08, 0.94], [15, 9], [0.034, 0.017], shade)
        : butis(sheet, random, surface, colours, [0.08, 0.34], [6, 11], [0.034, 0.015], shade),
      selvedge(surface, front - 0.035, front + 0.035, metal, 0.85),
      selvedge(surface, front + 0.004, front + 0.012, main.shade),
      band(surface, 0.975, 1, metal, 0.9),
    ].join(''),
  );
  // Only 'shoulder' is allowed here: its result is spread last, and a veil would bring a `hood`
  // that replaces the turban. Without a scarf the empty object adds nothing.
  const scarf = random.chance(0.7) ? stole(sheet, random, body, colours, ['shoulder']) : {};
  return {
    ...coat,
    jewels: standCollar(body, main, metal) + buttons(body, [172, 392], 8, metal),
    hood: random.chance(0.35) ? turban(sheet, second, colours) : undefined,
    ...scarf,
  };
}

/** A long shirt with a short worked placket, over tight trousers. */
export function mensKurta(sheet: Sheet, random: Random, body: Body, colours: Palette): Outfit {
  const { main, metal } = colours;
  const woven = random.chance(0.4);
  const below = fabricOf('#f1e8da', 0.2);
  // The second strip covers the middle of the first with the shirt's own colour, so that of 0.036
  // on either side only the outer 0.01 still shows metal, as two narrow lines.
  const shirt = longCoat(sheet, random, body, colours, below, (surface, front, shade) =>
    [
      woven
        ? butis(sheet, random, surface, colours, [0.1, 0.94], [12, 7], [0.03, 0.014], shade)
        : '',
      selvedge(surface, front - 0.036, front + 0.036, metal, 0.7, 0.4),
      selvedge(surface, front - 0.026, front + 0.026, main.main, 0.9, 0.39),
      band(surface, 0.965, 0.975, metal, 0.7),
    ].join(''),
  );
  const scarf = random.chance(0.35) ? stole(sheet, random, body, colours, ['shoulder']) : {};
  return {
    ...shirt,
    jewels: standCollar(body, main, metal) + buttons(body, [174, 300], 4, metal),
    ...scarf,
  };
}

/** A sleeveless jacket with a stand-up collar over a plain kurta. */
export function waistcoat(sheet: Sheet, random: Random, body: Body, colours: Palette): Outfit {
  const { main, metal, accent } = colours;
  const cotton = fabricOf(random.pick(linen), 0.2);
  const plain = random.chance(0.4);
  const child = body.pose.build === 'child';
  // Kurta and jacket both shorten for a child, the kurta by 90 and the jacket by 32, and in either
  // case the kurta shows well below the jacket.
  const kurta: Cut = { neck: 'high', hem: child ? 560 : 650, from: 392, flare: 54, ease: 4 };
  const jacket: Cut = { neck: 'high', hem: child ? 400 : 432, ease: 7 };
  const folds = gathers(random, 4, { from: [0.45, 0.66], width: 0.4 });
  const front = frontOf(body);
  const square: Point[] = points([30, 214, 42, 211, 44, 216, 39, 203, 34, 214, 31, 205]);
  // The jacket is made once as a symbol and copied twice, on the body and again in `top`, so the
  // two copies match exactly, flowers included.
  const vest = sheet.symbol(
    garment(sheet, body, jacket, main, undefined, (surface) =>
      [
        plain ? '' : butis(sheet, random, surface, colours, [0.12, 1], [9, 9], [0.036, 0.034]),
        selvedge(surface, front, front + 0.008, main.shade),
      ].join(''),
    ),
  );
  // It has no sleeves: its shoulders lie over those of the shirt.
  const shoulders = points([
    0, 120, 30, 130, 63, 158, 60, 176, 51, 200, 54, 240, 0, 240, -54, 240, -51, 200, -60, 176, -63,
    158, -30, 130,
  ]);
  // The kurta's own cotton also makes the trousers and sleeves, and the jacket's copy comes last
  // in `on` to lie over them. The folded square belongs to the chest, so it is dropped when the
  // figure faces away.
  return {
    on:
      trousers(sheet, body, cotton, CHURIDAR, kurta.hem) +
      garment(sheet, body, kurta, cotton, folds, (surface) => slit(surface, cotton, 0.7)) +
      copy(vest),
    top: sheet.inside(seam(body, shoulders), copy(vest)),
    jewels:
      standCollar(body, main, metal) +
      buttons(body, [174, 404], 6, metal) +
      (body.pose.away ? '' : shape(piece(body, square), accent)),
    sleeve: (arm) => sleeve(sheet, body, arm, cotton, { length: 0.97, ease: 4.4 }),
  };
}
