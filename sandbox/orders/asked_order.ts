import { envelope } from '../http/envelope';
import type { ShopRequest } from '../http/request';
import { noteLine, type LineNotes } from '../state/line_notes';
import { keptOrdersOf, type KeptOrder } from './kept_orders';
import { lineAnswer } from './order_answer';

const { refusal } = envelope('myOrder');

export const NO_ORDER = 1202;

export const noOrder = () => refusal('We can’t find this order.', NO_ORDER);

/** The order that a path names, if it is hers. */
export const askedOrder = (request: ShopRequest): KeptOrder | undefined =>
  keptOrdersOf(request).find(({ id }) => String(id) === request.params.order);

/** The order that a path names, with only the line that the path names. */
export function orderOfLine(request: ShopRequest) {
  const order = askedOrder(request);
  return order && lineAnswer(order, Number(request.params.line));
}

/** Keeps what the shopper says about the order line that the path names. */
export const note = ({ world, params }: ShopRequest, notes: Partial<LineNotes>): void =>
  noteLine(world.lineNotes, Number(params.line), notes);
