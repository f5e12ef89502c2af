/** What a shopper has told the shop about a line of an order that she cancels or sends back. */
export interface LineNotes {
  /** When it arrived, as she says. */
  deliveredAt?: number;
  /** How many photos she has sent. */
  photos?: number;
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
  lines: Map<number, LineNotes>,
  id: number,
  notes: Partial<LineNotes>,
): void {
  lines.set(id, { ...lines.get(id), ...notes });
}
