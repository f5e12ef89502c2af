import type { Brush } from '../brush';

/** What a backdrop is drawn with; it fills the picture. */
export interface Stage extends Brush {
  /** Where the floor begins, or 1000 for none. */
  floor: number;
}
