/*
 * Builds a sleeve along the line of an arm. Widths are sampled from shoulder to cuff, a rounded
 * cap is put before them, and the resulting surface is painted with creases and an optional
 * border.
 */
import { scarf, type Fabric } from '../core/cloth';
import { along, between, lerp, pointAlong, steps, type Point } from '../core/curve';
import { band } from '../core/embroidery';
import { crease, flowOf, painted, type Gather } from '../core/gathers';
import type { Sheet } from '../core/sheet';
import type { Body } from '../figure/body';
import { armLine, armWidths, bulkOf } from '../figure/limbs';
import type { Arm } from '../figure/pose';

const distance = ([ax, ay]: Point, [bx, by]: Point) => Math.hypot(bx - ax, by - ay);

interface SleeveCut {
  /** 0.5 reaches the elbow, 1 the wrist. */
  length: number;
  ease?: number;
  flare?: number;
  border?: string;
}

/** Creases at the inside of the elbow, and one long fold. */
const creases = (length: number): Gather[] => {
  // Turns the elbow, 0.5 of the arm, into a share of the sleeve: 0.625 at length 0.8. Below 0.6
  // the creases around it would run past the cuff, so only one fold is kept.
  const elbow = 0.5 / length;
  if (length < 0.6) return [crease(0.6, 0, 0.2, 1, 0.3)];
  return [
    crease(0.66, -0.1, 0.16, elbow, 0.3),
    crease(0.02, 3, elbow - 0.04, elbow + 0.06, 0.2),
    crease(0.02, 3, elbow + 0.05, elbow + 0.15, 0.2),
    crease(0.98, -3, 0.86, 0.94, 0.2),
  ];
};

export function sleeve(
  sheet: Sheet,
  body: Body,
  arm: Arm,
  fabric: Fabric,
  { length, ease = 2.5, flare = 0, border }: SleeveCut,
): string {
  const bulk = bulkOf(body);
  const whole = armLine(body, arm);
  const cut = steps(9).map((t) => t * length);
  // The flare adds nothing at the shoulder and its full amount at the cuff, with about 0.19 of it
  // halfway. `length` must not be 0, as it is a divisor here.
  const widths = cut.map(
    (t) => (along(armWidths, t) + lerp(ease, ease * 0.7, t)) * bulk + flare * (t / length) ** 2.4,
  );
  // A round cap on the shoulder.
  const [top, next] = [whole[0]!, whole[1]!];
  // Negative shares reach back beyond the shoulder: a width of 20 over a first stretch of 40 gives
  // -0.4 and -0.25.
  const cap = [-0.8, -0.5].map((t) => between(top, next, (t * widths[0]!) / distance(top, next)));
  const middle = [...cap, ...cut.map((t) => pointAlong(whole, t))];
  // The two leading widths belong to the two cap points; both lists must keep the same length.
  const surface = scarf(middle, [widths[0]! * 0.16, widths[0]! * 0.78, ...widths]);
  const pattern = border ? band(surface, 0.93, 1, border) : '';
  // The side away from the light, all along.
  const shadow = crease(flowOf(surface) > 0 ? 1 : 0, 0, -0.3, 1, 0.72);
  const folds = [shadow, ...creases(length)];
  return painted(sheet, surface, folds, fabric, {
    pattern,
    form: 0,
    depth: 0.7,
    gloss: 0.3,
  });
}
