export type Room = 'none' | 'bottom' | 'top' | 'left' | 'right';

export interface PictureRequest {
  /**
   * What the url's file name says, as "banner/lehenga-rose-01": its words choose what is
   * drawn and in which colours, everything else seeds the variation. "lehenga-rose-01-close"
   * and "lehenga-rose-01-detail" show the same lehenga nearer.
   */
  name: string;
  /** Width divided by height. */
  ratio: number;
  /** Where words will stand on top, so that it is calm there. */
  room?: Room;
}
