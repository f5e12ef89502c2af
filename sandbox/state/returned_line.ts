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

/** Adds to what is known of a line. */
export function noteLine(
  lines: Map<number, ReturnedLine>,
  id: number,
  told: Partial<ReturnedLine>,
): void {
  lines.set(id, { photos: 0, ...lines.get(id), ...told });
}
