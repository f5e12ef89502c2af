import type { Random } from './core/random';
import type { Sheet } from './core/sheet';
import type { Palette } from './palettes';

/** What every subject is drawn with. */
export interface Brush {
  sheet: Sheet;
  random: Random;
  colours: Palette;
  /** Of the whole picture, which is 1000 tall. */
  width: number;
  /** Where the subject stands, so that words find room beside it. */
  centre: number;
}
