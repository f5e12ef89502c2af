// @vitest-environment node
import { expect, it } from 'vitest';
import { testShop } from '../test_shop';

const { call, signIn } = testShop();

const order = '/korvex/my-order/v1/user/orders/70067';

it('takes a piece back only once, and for some reasons only with photos', async () => {
  const trail = await signIn();
  // Gives the outcome and one text: the message if the data has one, otherwise the refund
  // information that a successful return carries.
  const sendBack = async (line: number, body: object) => {
    const options = { trail, method: 'PUT', body } as const;
    const { json } = await call(`${order}/${line}/return-item`, options);
    return [json.message, json.data.message ?? json.data.refund_information];
  };
  // Reason 1 passes without photos, while reason 3 is stopped until some are sent. WALLET leads to
  // the "At once" text.
  const refund = { reason_id: 1, return_type: 'RETURN', refund_target: 'WALLET' };
  expect(await sendBack(7006701, { ...refund, reason_id: 3 })).toEqual([
    'blocker',
    'Please show us what is wrong with it.',
  ]);
  expect(await sendBack(7006701, refund)).toEqual(['success', expect.stringMatching('At once')]);
  expect(await sendBack(7006701, refund)).toEqual(['blocker', 'You have asked for this already.']);
  // Reads the order again to show that only the line sent back is marked, and the other four are
  // untouched.
  const { json } = await call(order, { trail });
  const lines: { is_return_initiated: number }[] = json.data[0].order_line_items;
  expect(lines.map(({ is_return_initiated }) => is_return_initiated)).toEqual([1, 0, 0, 0, 0]);
});
