/** What a shopper has told the shop about a line of an order that she cancels or sends back. */
export interface ReturnedLine {
  /** When it arrived, as she says. */
  deliveredAt?: number;
  photos: number;
  /** When she asked to send it back. */
  askedAt?: number;
  cancelledAt?: number;
  /** When she asked to cancel what had been shipped by then. */
  recalledAt?: number;
  /** Where the money for a cancelled line goes; empty if there is none. */
  refundTarget?: string;
  isRated?: boolean;
}
