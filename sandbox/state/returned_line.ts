/** What a shopper has told the shop about a line of an order that she may send back. */
export interface ReturnedLine {
  /** When it arrived, as she says. */
  deliveredAt?: number;
  photos: number;
  /** When she asked to send it back. */
  askedAt?: number;
}
