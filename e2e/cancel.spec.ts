/*
 * Follows orders after the purchase: cancelling a piece, cancelling a shipped order from a link,
 * and rating a delivery. The first test disturbs the cancellation twice, once so that it fails and
 * once so that it succeeds but can't be shown. After that, going back checks that the pages
 * beneath have taken over the new state.
 */
import { expect, test } from './shop';

const ORDERS = '/?link=/user/my-orders';

test('a cancelled piece shows its refund in its details and in the list of orders', async ({
  shop,
  page,
}) => {
  await shop.openSignedIn('asha@vemrastyle.example', ORDERS);
  const { top } = shop;
  await top.getByRole('button', { name: 'Details of Saffron Bandhani Sharara' }).first().tap();
  await top.getByRole('button', { name: 'Cancel Order' }).tap();
  await top.getByRole('radio', { name: 'It arrives too late' }).tap();
  // No refund source is chosen yet, so this tap must send her to that choice and bring it into
  // view.
  await top.getByRole('button', { name: 'Cancel Order' }).tap();
  await expect(shop.toast).toHaveText('Select refund source');
  const wallet = top.getByRole('radio', { name: /wallet/ });
  await expect(wallet).toBeInViewport();
  await wallet.tap();

  // If the call fails, her choices must stay.
  await shop.steer({ fail: { status: 503, path: '/cancel-item' } });
  // Waiting starts before the tap, so that the answer can't slip by. Only after it do the checks
  // below say anything about the failed call.
  const refusal = page.waitForResponse('**/cancel-item');
  await top.getByRole('button', { name: 'Cancel Order' }).tap();
  await refusal;
  await expect(shop.toast).not.toHaveText('Select refund source');
  await expect(wallet).toBeChecked();
  await shop.steer({ fail: null });

  // The shop cancels the piece, but its details can't be loaded again at first.
  await page.route('**/user/orders/**', (route) =>
    route.request().method() === 'GET' ? route.abort() : route.continue(),
  );
  // The route above aborts only GET requests, so the cancellation itself gets through. The page
  // must therefore confirm it, even without fresh details.
  await top.getByRole('button', { name: 'Cancel Order' }).tap();
  await expect(top.getByText('Your cancellation has reached us.')).toBeVisible();
  // The block has to go before RETRY, which loads the details again.
  await page.unrouteAll();
  await top.getByRole('button', { name: 'RETRY' }).tap();

  await expect(top.locator('[aria-current=step]')).toContainText('Refund Completed');
  await expect(top.getByText('Refund Amount - Wallet')).toBeVisible();
  await expect(top.getByRole('button', { name: 'Cancel Order' })).toHaveCount(0);
  await page.goBack();
  // The list was loaded before the cancellation, and must show the new state too.
  await expect(top.getByRole('article').first()).toContainText('Refund Completed');
});

test('a shipped order that a link opened can be cancelled, and "Done" leads home', async ({
  shop,
}) => {
  // %26 is an encoded &. Written plainly, it would end the `link` value, and order_detail_id would
  // become a parameter of the outer address.
  await shop.openSignedIn(
    'asha@vemrastyle.example',
    '/?link=/user/my-orders?order_id=70074%26order_detail_id=7007401',
  );
  const { top } = shop;
  await top.getByRole('button', { name: 'Cancel Order' }).tap();
  await top.getByRole('radio', { name: 'I have changed my mind' }).tap();
  await top.getByRole('button', { name: 'Cancel Order' }).tap();
  await expect(top.getByText('Cancel Request Submitted')).toBeVisible();
  await top.getByRole('button', { name: 'Done' }).tap();
  await expect(shop.tab('Home')).toBeVisible();
});

test('a delivery can be rated once, and "Need Help" answers questions about it', async ({
  shop,
  page,
}) => {
  await shop.openSignedIn('asha@vemrastyle.example', ORDERS);
  const { top } = shop;
  // A locator is looked up anew at each use, so the same one opens the order again at the end.
  const open = top.getByRole('button', { name: 'Details of Midnight Velvet Lehenga' }).first();
  await open.tap();
  await top.getByRole('button', { name: 'Satisfactory', exact: true }).tap();
  await expect(page.getByRole('button', { name: 'SHARE A REVIEW' })).toBeVisible();
  // Going back from the offer to write a review must not lose the rating.
  await page.goBack();
  await expect(top.getByText('Feedback has been submitted')).toBeVisible();

  await top.getByRole('button', { name: 'Need Help' }).tap();
  await top.getByRole('button', { name: 'Returns and exchanges' }).tap();
  const question = top.getByRole('button', { name: 'How long do I have?' });
  await expect(question).toHaveAttribute('aria-expanded', 'false');
  await question.tap();
  // A ratio of 1 asks for the whole answer on the screen, not just its first line.
  await expect(top.getByText('Seven days from the delivery.')).toBeInViewport({ ratio: 1 });
  // The way back in reverse order: from the questions to the help page, the order's details, then
  // the list.
  for (const place of ['NeedHelpPage', 'OrderDetailsPage', 'OrderPage']) {
    await page.goBack();
    await expect(top).toHaveAttribute('data-page', place);
  }
  await open.tap();
  await expect(top.getByText('Feedback has been submitted')).toBeVisible();
});
