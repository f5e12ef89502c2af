import { num, points, ribbon, xy, type Point } from './curve';

/** A colour of a gradient. Colours without an offset are spread evenly. */
export type Stop = string | readonly [offset: number, colour: string, opacity?: number];
type Attributes = Record<string, string | number | undefined>;

function attributesOf(attributes: Attributes): string {
  return Object.entries(attributes)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => ` ${name}="${typeof value === 'number' ? +value.toFixed(3) : value}"`)
    .join('');
}

export function shape(data: string, fill: string, attributes: Attributes = {}): string {
  return `<path d="${data}" fill="${fill}"${attributesOf(attributes)}/>`;
}

export function line(data: string, colour: string, width: number, attributes: Attributes = {}) {
  return shape(data, 'none', {
    stroke: colour,
    'stroke-width': width,
    'stroke-linecap': 'round',
    'stroke-linejoin': 'round',
    ...attributes,
  });
}

/** A tapering stroke of the brush, through x and y of each point in turn. */
export const stroke = (
  line: readonly number[],
  widths: readonly number[],
  fill: string,
  opacity = 1,
) => shape(ribbon(points(line), widths, 12), fill, { 'fill-opacity': opacity });

export function oval(
  [x, y]: Point,
  rx: number,
  ry: number,
  fill: string,
  attributes: Attributes = {},
) {
  const place = `cx="${num(x)}" cy="${num(y)}" rx="${num(rx)}" ry="${num(ry)}"`;
  return `<ellipse ${place} fill="${fill}"${attributesOf(attributes)}/>`;
}

export function box(x: number, y: number, width: number, height: number, fill: string): string {
  return shape(`M${num(x)} ${num(y)}h${num(width)}v${num(height)}h${num(-width)}Z`, fill);
}

export function group(children: string | readonly string[], attributes: Attributes = {}): string {
  const content = typeof children === 'string' ? children : children.join('');
  return `<g${attributesOf(attributes)}>${content}</g>`;
}

export function placed(
  children: string | readonly string[],
  [x, y]: Point,
  scale = 1,
  rotate = 0,
  flip = false,
): string {
  const turn = rotate ? ` rotate(${num(rotate)})` : '';
  const factor = scale.toFixed(3);
  const size = flip ? ` scale(-${factor} ${factor})` : ` scale(${factor})`;
  return group(children, { transform: `translate(${num(x)} ${num(y)})${turn}${size}` });
}

/** The definitions of one picture: gradients, blurs and clips, each written once. */
export class Sheet {
  private readonly definitions = new Map<string, { id: string; markup: string }>();

  private define(tag: string, attributes: string, content: string): string {
    const key = `${tag}${attributes}>${content}`;
    const known = this.definitions.get(key);
    if (known) return known.id;
    const id = `d${this.definitions.size}`;
    this.definitions.set(key, {
      id,
      markup: `<${tag} id="${id}"${attributes}>${content}</${tag}>`,
    });
    return id;
  }

  private stops(stops: readonly Stop[]): string {
    return stops
      .map((stop, index) => {
        const [offset, colour, opacity] =
          typeof stop === 'string' ? [index / (stops.length - 1), stop] : stop;
        const veil = opacity === undefined ? '' : ` stop-opacity="${+opacity.toFixed(2)}"`;
        return `<stop offset="${+offset.toFixed(3)}" stop-color="${colour}"${veil}/>`;
      })
      .join('');
  }

  /** A gradient from one point of the drawing to another. */
  linear([x1, y1]: Point, [x2, y2]: Point, stops: readonly Stop[]): string {
    const place = { x1: num(x1), y1: num(y1), x2: num(x2), y2: num(y2) };
    const attributes = attributesOf({ gradientUnits: 'userSpaceOnUse', ...place });
    return `url(#${this.define('linearGradient', attributes, this.stops(stops))})`;
  }

  radial([cx, cy]: Point, r: number, stops: readonly Stop[]): string {
    const place = { cx: num(cx), cy: num(cy), r: num(r) };
    const attributes = attributesOf({ gradientUnits: 'userSpaceOnUse', ...place });
    return `url(#${this.define('radialGradient', attributes, this.stops(stops))})`;
  }

  /** A gradient that fits whatever shape it fills. */
  fitted(from: Point, to: Point, stops: readonly Stop[]): string {
    const attributes = attributesOf({ x1: from[0], y1: from[1], x2: to[0], y2: to[1] });
    return `url(#${this.define('linearGradient', attributes, this.stops(stops))})`;
  }

  ball(stops: readonly Stop[], light: Point = [0.35, 0.3]): string {
    const attributes = attributesOf({ cx: light[0], cy: light[1], r: 0.75 });
    return `url(#${this.define('radialGradient', attributes, this.stops(stops))})`;
  }

  /** An oval that fades out: a shadow, a glow, a blush. Far cheaper than a blur. */
  soft(at: Point, rx: number, ry: number, colour: string, opacity: number): string {
    const fade = [1, 0.92, 0.68, 0.38, 0.13, 0].map((share, i): Stop => [i / 5, colour, share]);
    const fill = `url(#${this.define('radialGradient', '', this.stops(fade))})`;
    return oval(at, rx, ry, fill, { 'fill-opacity': opacity });
  }

  /**
   * Blurs are most of what a picture costs, by their area: `reach` is how far, in shares of
   * its size, the blurred drawing may spread. What is clipped anyway needs none.
   */
  blurred(
    children: string | readonly string[],
    amount: number,
    { reach = 0.4, opacity }: { reach?: number; opacity?: number } = {},
  ): string {
    const [start, size] = [`${-100 * reach}%`, `${100 + 200 * reach}%`];
    const region = attributesOf({
      x: start,
      y: start,
      width: size,
      height: size,
      'color-interpolation-filters': 'sRGB',
    });
    const content = `<feGaussianBlur stdDeviation="${num(amount)}"/>`;
    const id = this.define('filter', region, content);
    return group(children, { filter: `url(#${id})`, opacity });
  }

  /** Shows only what lies inside the outline. */
  inside(data: string, children: string | readonly string[]): string {
    const id = this.define('clipPath', '', `<path d="${data}"/>`);
    return group(children, { 'clip-path': `url(#${id})` });
  }

  /** A drawing that is used many times; gives the id for `copy` and `stamp`. */
  symbol(content: string): string {
    return this.define('g', '', content);
  }

  finish(width: number, height: number, content: string): string {
    const definitions = [...this.definitions.values()].map(({ markup }) => markup).join('');
    // Sliced, so that a size in whole pixels leaves no line open at an edge.
    const frame = attributesOf({
      xmlns: 'http://www.w3.org/2000/svg',
      width,
      height,
      viewBox: `0 0 ${num(width)} ${num(height)}`,
      preserveAspectRatio: 'xMidYMid slice',
    });
    return `<svg${frame}><defs>${definitions}</defs>${content}</svg>`;
  }
}

export const copy = (id: string) => `<use href="#${id}"/>`;

/** Copies a symbol with its axes along `right` and `down`, as printed on leaning cloth. */
export function stamp(id: string, at: Point, right: Point, down: Point): string {
  const matrix = [...right, ...down].map((value) => value.toFixed(3)).join(' ');
  return `<use href="#${id}" transform="matrix(${matrix} ${xy(at)})"/>`;
}
