/**
 * Converts hex colours to Oklab and back, so that mixing and toning work on lightness and hue as
 * the eye sees them. oklabOf undoes the gamma before its matrices and cube roots; mix and tone
 * change the triple, and fromOklab runs the steps backwards.
 */
export type Triple = readonly [number, number, number];

/**
 * The sRGB curve for channels from 0 to 1; toGamma is its inverse, so both must change together.
 */
const toLinear = (c: number) => (c <= 0.04045 ? c / 12.92 : ((c + 0.055) / 1.055) ** 2.4);
const toGamma = (c: number) => (c <= 0.0031308 ? c * 12.92 : 1.055 * c ** (1 / 2.4) - 0.055);

/**
 * Needs six digits: '#fff' would be read as red 0, green 15, blue 255.
 */
export function toOklab(hex: string): Triple {
  const value = parseInt(hex.slice(1), 16);
  return oklabOf(value >> 16, (value >> 8) & 255, value & 255);
}

/** Lightness, then how red rather than green and how yellow rather than blue. */
export function oklabOf(red: number, green: number, blue: number): Triple {
  const [r, g, b] = [toLinear(red / 255), toLinear(green / 255), toLinear(blue / 255)];
  const l = Math.cbrt(0.4122214708 * r + 0.5363325363 * g + 0.0514459929 * b);
  const m = Math.cbrt(0.2119034982 * r + 0.6806995451 * g + 0.1073969566 * b);
  const s = Math.cbrt(0.0883024619 * r + 0.2817188376 * g + 0.6299787005 * b);
  return [
    0.2104542553 * l + 0.793617785 * m - 0.0040720468 * s,
    1.9779984951 * l - 2.428592205 * m + 0.4505937099 * s,
    0.0259040371 * l + 0.7827717662 * m - 0.808675766 * s,
  ];
}

function fromOklab([lightness, a, b]: Triple): string {
  const l = (lightness + 0.3963377774 * a + 0.2158037573 * b) ** 3;
  const m = (lightness - 0.1055613458 * a - 0.0638541728 * b) ** 3;
  const s = (lightness - 0.0894841775 * a - 1.291485548 * b) ** 3;
  const channels = [
    4.0767416621 * l - 3.3077115913 * m + 0.2309699292 * s,
    -1.2684380046 * l + 2.6097574011 * m - 0.3413193965 * s,
    -0.0041960863 * l - 0.7034186147 * m + 1.707614701 * s,
  ];
  const hex = channels.map((channel) => {
    // A mixed or toned colour can fall outside sRGB; clipping each channel keeps it at two hex
    // digits.
    const byte = Math.round(Math.min(1, Math.max(0, toGamma(Math.max(0, channel)))) * 255);
    return byte.toString(16).padStart(2, '0');
  });
  return `#${hex.join('')}`;
}

/** Mixes as paint does, without the grey that mixing RGB gives. */
export function mix(from: string, to: string, amount: number): string {
  // Half way from black to white is lightness 0.5, which gives #636363.
  const a = toOklab(from);
  const b = toOklab(to);
  return fromOklab([
    a[0] + (b[0] - a[0]) * amount,
    a[1] + (b[1] - a[1]) * amount,
    a[2] + (b[2] - a[2]) * amount,
  ]);
}

/** Changes lightness by a share of itself and keeps, or scales, the colourfulness. */
export function tone(hex: string, lightness: number, chroma = 1): string {
  const [l, a, b] = toOklab(hex);
  // Lightness stops at 1, so 0.8 times 1.5 gives 1; chroma has no cap here.
  return fromOklab([Math.min(1, l * lightness), a * chroma, b * chroma]);
}

export function lightnessOf(hex: string): number {
  return toOklab(hex)[0];
}
