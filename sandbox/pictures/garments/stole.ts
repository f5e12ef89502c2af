/*
 * Drapes a stole in one of three ways and returns the parts it fills: `behind`, `over` or `hood`.
 * `stole` picks a style and passes everything on to its function. Two of the styles build their
 * pieces with `lengthOf`, which hangs cloth along a line; the veil shapes its own surface and adds
 * a piece around the face. Lines are written in figure coordinates and pass through `body.air`
 * before they are hung.
 */
import { scarf, tube } from '../core/cloth';
import { mix, tone } from '../core/colour';
import { pointAlong, points, type Point } from '../core/curve';
import { gathers, hung, painted, shadeOn } from '../core/gathers';
import type { Random } from '../core/random';
import { line, shape, type Sheet } from '../core/sheet';
import type { Body } from '../figure/body';
import type { Outfit } from '../figure/figure';
import type { Palette } from '../palettes';
import { beforeShoulders } from './tailoring';
import { border, butis, edges } from './zari';

interface Length {
  /**
   * How far the cloth lets through what lies under it; 0 is used for the opaque front of a saree.
   */
  sheer?: number;
  /** Whether its end, with the wide border, is seen. */
  end?: boolean;
}

/** A length of fine cloth along a line of the figure. */
export function lengthOf(
  sheet: Sheet,
  random: Random,
  middle: readonly Point[],
  widths: readonly number[],
  colours: Palette,
  { sheer = 0.3, end = true }: Length = {},
): string {
  const folds = gathers(random, 5, { from: [0, 0.2], width: 0.8, bow: 0.05 });
  const surface = hung(scarf(middle, widths), folds, end ? 7 : 0);
  // The flowers take metal in place of the accent, while the border further down still gets the
  // full colours.
  const plain = { ...colours, accent: colours.metal };
  const pattern = [
    butis(sheet, random, surface, plain, [0.02, 0.84], [12, 3], [0.09, 0.16 / 12], shadeOn(folds)),
    edges(surface, colours.metal),
  ].join('');
  const trim = { from: 0.87, count: 7, fabric: colours.main };
  // A hidden end gets no border, so cloth that carries on in another piece shows no seam there.
  const hem = end ? border(sheet, random, surface, colours, trim) : undefined;
  return painted(sheet, surface, folds, colours.second, { pattern, hem, sheer, form: 0.5 });
}

/** Over the near shoulder, to the knee in front and behind. */
function overShoulder(sheet: Sheet, random: Random, body: Body, colours: Palette): Partial<Outfit> {
  const { swing } = body.pose;
  // Front and back both start near the shoulder, at about x -40, and leave it on either side of
  // the body. Only the front is cut to `beforeShoulders`, so it seems to come over the shoulder.
  const back = points([-40, 150, -66, 280, -84, 430, -96 + swing, 590, -92 + swing * 1.6, 760]);
  const front = points([-33, 126, -40, 210, -38, 320, -50, 480, -52 + swing * 0.6, 650]);
  return {
    behind: lengthOf(sheet, random, back.map(body.air), [10, 22, 32, 40, 44], colours),
    over: sheet.inside(
      beforeShoulders(body),
      lengthOf(sheet, random, front.map(body.air), [11, 16, 19, 25, 31], colours, { sheer: 0.18 }),
    ),
  };
}

/** Round the back and over both arms, trailing to the floor. */
function overArms(sheet: Sheet, random: Random, body: Body, colours: Palette): Partial<Outfit> {
  const { near, far, swing } = body.pose;
  // `side` is 1 for the far arm and -1 for the near one, and pushes the cloth outwards. From x -80
  // and y 208 the near tail starts at (-75.2, 210) and, without swing, ends at (-92, 728).
  const tail = (x: number, y: number, side: number) =>
    points([
      x * 0.94,
      y + 2,
      x + side * 6,
      y + 6,
      x + side * 14,
      y + 130,
      x + side * 20 + swing,
      y + 320,
      x + side * 12 + swing * 1.7,
      y + 520,
    ]).map(body.air);
  // The piece across the back narrows to 2 at each elbow, where the tails begin, so the joins stay
  // small.
  const round = points([
    near.elbow[0],
    near.elbow[1] + 8,
    -50,
    326,
    0,
    338,
    50,
    324,
    far.elbow[0],
    far.elbow[1] + 8,
  ]);
  const fall = [5, 13, 24, 34, 38];
  return {
    behind:
      lengthOf(sheet, random, round.map(body.air), [2, 12, 16, 12, 2], colours, { end: false }) +
      lengthOf(sheet, random, tail(far.elbow[0], far.elbow[1] + 8, 1), fall, colours),
    over: lengthOf(sheet, random, tail(near.elbow[0], near.elbow[1] + 8, -1), fall, colours),
  };
}

/** Over the head, as brides wear it. */
function veil(sheet: Sheet, random: Random, body: Body, colours: Palette): Partial<Outfit> {
  const { second: fabric, metal } = colours;
  const { swing } = body.pose;
  const fall = points([10, 4, 40, 24, 54, 110, 88, 210, 116, 400, 136, 620, 150, 850]);
  const folds = gathers(random, 9, { from: [0.1, 0.4], width: 0.7 });
  const flat = tube(
    (side, v) => {
      // `fall` holds one edge, and `side` spreads it across to the other. The swing grows with the
      // square of v: a swing of 10 moves the cloth 3.75 halfway down and 15 at the foot, so the
      // top stays on the head.
      const [x, y] = pointAlong(fall, v);
      return body.air([x * side + swing * 1.5 * v * v, y]);
    },
    [-4, 18],
  );
  const surface = hung(flat, folds, 9);
  const plain = { ...colours, accent: metal };
  const pattern =
    butis(sheet, random, surface, plain, [0.12, 0.9], [13, 13], [0.02, 0.014], shadeOn(folds)) +
    edges(surface, metal, 0.025);
  const hem = border(sheet, random, surface, colours, { from: 0.93, count: 26 });
  // An open path around the face. Its partner starts with L, not M, so the two strings join into
  // one closed band while this one can still be traced alone as the rim. A new rim must again end
  // where its partner takes over.
  const inner =
    'M-32 88C-40 60 -38 30 -34 8C-36 -26 -20 -54 6 -56C28 -54 36 -34 33 -8C36 24 36 56 34 84';
  const outer =
    'L52 100C54 52 50 6 42 -22C34 -56 16 -67 2 -67C-22 -67 -42 -52 -47 -20C-52 10 -54 54 -52 104Z';
  // Portraits look straight ahead.
  const straight =
    'M-44 82C-50 60 -46 34 -41 14C-46 -30 -34 -59 0 -60C34 -59 46 -30 41 14C46 34 50 60 44 82';
  const beside =
    'L62 98C66 50 62 4 54 -24C44 -58 18 -71 0 -71C-18 -71 -44 -58 -54 -24C-62 4 -66 50 -62 98Z';
  const [rim, edge] = body.pose.turn[0] ? [inner, outer] : [straight, beside];
  const cloth = sheet.fitted(
    [0, 0],
    [1, 0.3],
    [fabric.light, fabric.main, mix(fabric.main, fabric.shade, 0.45)],
  );
  // The rim is traced twice, dark at 3 and bright at 1.8, which leaves a dark line of 0.6 along
  // each side of the metal.
  return {
    behind: painted(sheet, surface, folds, fabric, { pattern, hem, sheer: 0.35, form: 0.6 }),
    hood:
      shape(rim + edge, cloth, { 'fill-opacity': 0.86 }) +
      line(rim, tone(metal, 0.75), 3) +
      line(rim, metal, 1.8),
  };
}

/**
 * These keys are the names that callers pass as `choices`, and the three functions share one
 * signature so that `stole` can call whichever is picked.
 */
const styles = { shoulder: overShoulder, arms: overArms, veil };

/**
 * `choices` needs at least one entry. An outfit with its own `hood` must leave out 'veil', which
 * fills the same key.
 */
export function stole(
  sheet: Sheet,
  random: Random,
  body: Body,
  colours: Palette,
  choices: readonly (keyof typeof styles)[] = ['shoulder', 'arms'],
): Partial<Outfit> {
  return styles[random.pick(choices)](sheet, random, body, colours);
}
