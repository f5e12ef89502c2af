import sharp from 'sharp';
import { font } from './font';

/** Laid out for this size, then drawn as wide as it is asked for. */
const WIDTH = 1000;
const HEIGHT = 1372;
const ROWS = 8;
/** From the palest to the deepest, with their lightness. */
const steps = { LL: 82, L: 68, M: 54, D: 40, DD: 27 };
const FIRST_NUMBER = 61;

/** A page of a dyer's card: cuttings of silk, each with its number. */
export async function renderShadeCard(page: number, width: number): Promise<Buffer> {
  const letters = await font('roboto', 500);
  const cuttings = Array.from({ length: ROWS }, (_, row) => {
    const dye = page * ROWS + row;
    return Object.entries(steps).map(([step, lightness], column) => {
      const [x, y] = [44 + column * 186, 48 + row * 162];
      // The golden angle: neighbours on the card never look alike.
      const colour = `hsl(${Math.round(dye * 137.5) % 360}, ${38 + (dye % 3) * 14}%, ${lightness}%)`;
      const name = letters.getPath(`${FIRST_NUMBER + dye}-${step}`, x + 4, y + 140, 30);
      return `<rect x="${x}" y="${y}" width="168" height="108" rx="3" fill="${colour}"/>
<rect x="${x}" y="${y}" width="168" height="108" rx="3" fill="url(#silk)"/>
<path d="${name.toPathData(1)}" fill="#4a423c"/>`;
    });
  });
  const card = `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${HEIGHT}">
<linearGradient id="silk" x2="1" y2=".4"><stop stop-color="#fff" stop-opacity=".05"/>
<stop offset=".35" stop-color="#fff" stop-opacity=".28"/><stop offset=".6" stop-color="#000" stop-opacity=".07"/>
<stop offset="1" stop-color="#fff" stop-opacity=".1"/></linearGradient>
<rect width="100%" height="100%" fill="#fbf8f3"/>${cuttings.flat().join('')}</svg>`;
  return sharp(Buffer.from(card)).resize(Math.round(width)).webp({ quality: 84 }).toBuffer();
}
