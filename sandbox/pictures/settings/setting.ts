import type { Random } from '../core/random';
import type { Sheet } from '../core/sheet';
import type { Palette } from '../palettes';

/** What a backdrop is drawn with; it fills `width` by 1000. */
export interface Stage {
  sheet: Sheet;
  random: Random;
  colours: Palette;
  width: number;
  /** Where the floor begins, or 1000 for none. */
  floor: number;
  /** Where the subject stands. */
  centre: number;
}
