import { NavigationService } from '@/core/navigation/navigation_service';
import type { AppNavigator } from '@/core/navigation/navigator';
import type { PageContext } from '@/core/navigation/page_context';
import type { PageValue } from '@/core/navigation/page_value';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { busyOverlay } from '@/core/state/loader';
import { locator } from '@/core/state/registry';
import { quietly } from '@/core/utils/quietly';
import { lifecycle } from '@/platform/lifecycle';
import { CustomPopup } from '@/screens/frame/custom_popup';
import { orderUnderWay, type Outcome } from '@/shop/checkout/order_under_way';
import {
  DynamicLink,
  OrderConfirmation,
  OrderPage,
  SignUp,
  SingInPage,
  SplashScreen,
  type OrderConfirmationProps,
} from '@/shop/navigation/pages';
import { currentShopper } from '@/shop/shopper/current_shopper';

/** In milliseconds. A bank waits no longer for her to agree in its own app. */
const AN_HOUR = 3_600_000;

/** In milliseconds. When she comes back from her bank's app, the shop may not have heard of it yet. */
const LATER = [3000, 10_000, 30_000];

/**
 * Call once in a run. Tells the shopper, wherever she is, what became of an order for which she no
 * longer waits. An order of an earlier run is asked about again, and one that wasn't paid whenever
 * she comes back to the app: she may have paid in her bank's.
 */
export function followOrders(): void {
  const tell = async (outcome: Outcome) => {
    const { order } = orderUnderWay;
    const { holder } = currentShopper;
    const navigator = await standstill();
    // Once she has signed out, the phone may be somebody else's.
    if (currentShopper.holder !== holder) return;
    // If she has ordered again meanwhile, a no would seem to be about the new order.
    const isOutdated = orderUnderWay.order?.begunAt !== order?.begunAt;
    if (outcome.model.error === undefined || !isOutdated) await tellOutcome(navigator, outcome);
  };
  orderUnderWay.listen((outcome) => void quietly(() => tell(outcome)));
  void orderUnderWay.follow();
  // While she was in her bank's app, the phone may have closed this one.
  askLater();
  lifecycle.onChange((state) => {
    if (state !== 'resumed') return;
    askAboutPayment();
    askLater();
  });
}

function askLater(): void {
  for (const time of LATER) setTimeout(askAboutPayment, time);
}

function askAboutPayment(): void {
  const { isAtBank, stage, begunAt = 0 } = orderUnderWay.order ?? {};
  const mayBePaid = isAtBank && stage === 'refused' && Date.now() - begunAt < AN_HOUR;
  if (mayBePaid) void orderUnderWay.follow();
}

/** These pages lead on to another one, which would take the place of the news. */
const passing = [SplashScreen, DynamicLink, SingInPage, SignUp];

/** Gives the navigator on screen once the shopper has arrived somewhere. */
async function standstill(): Promise<AppNavigator> {
  const { currentState: navigator } = locator.find(NavigationService).navigatorKey;
  const page = navigator?.currentPage.view as PageValue | undefined;
  if (navigator && !busyOverlay.value && !passing.some((kind) => page?.is(kind))) return navigator;
  await new Promise((resolve) => setTimeout(resolve, 300));
  return standstill();
}

export async function tellOutcome(navigator: AppNavigator, outcome: Outcome): Promise<void> {
  const { model, isAwaited } = outcome;
  const leftInBag = await outcome.leftInBag;
  if (model.error !== undefined) {
    // Whoever left the bank without paying knows that there is no order.
    if (!isAwaited) return;
    const lines = ['Your last order was not placed.'];
    if (model.error !== FAILURE_TEXT) lines.push(model.error);
    if (leftInBag) lines.push('What you chose is still in your bag.');
    note(navigator, lines);
  } else if (leftInBag === 0) confirmOrder(navigator, outcome);
  // She is busy with another bag already, which must not look ordered.
  else {
    const number = model.data?.orderId ?? '';
    note(navigator, [`Your earlier order ${number} has been successfully placed.`]);
  }
}

const note = (navigator: AppNavigator, lines: string[]): void =>
  CustomPopup.popup1Button(navigator.current, 'Note', lines, 60);

/** Shows the confirmation, and closes all pages below it but the first. */
export function confirmOrder(
  navigator: AppNavigator,
  { model, isOnline, isCod }: OrderConfirmationProps,
): void {
  void navigator.pushUntilFirst(OrderConfirmation({ model, isOnline, isCod }));
}

/** Lets her go on while nobody knows yet whether her order was placed. */
export async function tellLater({ navigator }: PageContext): Promise<void> {
  const showsOrders = await CustomPopup.choice(
    navigator.current,
    "We don't know yet whether your order was placed.",
    "You needn't wait: we tell you as soon as we know.",
    ['Got it', 'My orders'],
    orderUnderWay.follow(),
  );
  if (showsOrders) void navigator.pushUntilFirst(OrderPage());
}

/** Asks whether to order although nobody knows yet what became of the last order. */
export const askWhetherToOrderAgain = (context: PageContext): Promise<boolean> =>
  CustomPopup.choice(
    context,
    "We don't know yet whether your last order was placed.",
    'If you order again now, you may get both orders, and pay for both.',
    ['Wait', 'Order again'],
    orderUnderWay.follow(),
  );
