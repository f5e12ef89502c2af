/*
 * Checks how sheets and popups behave on a navigator: where they are drawn, what closes them, and
 * what their callers get back. Before each test a new navigator is registered and drawn with one
 * product page. The tests then open something above that page, tap or go back, and compare the
 * names of the routes that are still mounted. Most steps run inside `act`, so that React has drawn
 * the result before it is checked.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { NavigationService } from '@/core/navigation/navigation_service';
import { AppNavigator } from '@/core/navigation/navigator';
import { NavigatorView } from '@/core/navigation/navigator_view';
import { page } from '@/core/navigation/page_value';
import { ROUTE_BACK_TO_PRODUCT } from '@/shop/navigation/router';
import { locator } from '@/core/state/registry';
import { Preferences } from '@/platform/preferences';
import { vemraCommon } from './custom_bottom_sheet';
import { getLoginBottomSheet } from './lets_get_personal';
import { CustomPopup } from '@/screens/frame/custom_popup';
import { openSheet } from './open_sheet';
import { askForReview } from '@/screens/prompts/review_questions';
import { loginBottomSheet } from '@/screens/prompts/sign_in_sheets';

const Product = page('Product', async () => ({ default: () => null }));
const SignIn = page('SignIn', async () => ({ default: () => null }));

let navigator: AppNavigator;
/**
 * Names of the mounted routes, from the lowest to the topmost.
 */
const open = () => navigator.routes.filter((route) => route.mounted).map((route) => route.name);
const tap = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

beforeEach(() => {
  // The preferences start with a new, empty Map, so nothing stored in one test reaches the next.
  locator.register(Preferences, new Preferences(undefined, new Map()));
  locator.register(NavigationService, new NavigationService());
  navigator = new AppNavigator(Product(), () => Product());
  locator.find(NavigationService).navigatorKey.currentState = navigator;
  render(<NavigatorView navigator={navigator} />);
});

afterEach(() => {
  cleanup();
  // Done here rather than in the test, so that faked timers end even if an expectation fails.
  vi.useRealTimers();
});

it('a popup is drawn on the layer of its own page, not over the whole app', async () => {
  await act(async () => CustomPopup.popup2Buttons(navigator.current, vi.fn()));
  expect(screen.getByRole('dialog').closest('[data-phase]')).not.toBeNull();
});

it('several taps while a sheet’s code is loading open one sheet', async () => {
  const context = navigator.current;
  const show = vi.fn();
  // The first call marks the page as waiting before it yields, so the second returns at once. The
  // mark is gone when the code has loaded, which lets the later call through.
  await act(() => Promise.all([openSheet(context, show), openSheet(context, show)]));
  expect(show).toHaveBeenCalledOnce();
  await act(() => openSheet(context, show));
  expect(show).toHaveBeenCalledTimes(2);
});

it('a closing sheet doesn’t take the focus from a field that the shopper types in', async () => {
  const field = document.body.appendChild(document.createElement('input'));
  const sheet = vemraCommon(navigator.current, '', '');
  // The sheet has to take the focus before the field does; otherwise it could still take it
  // afterwards, and closing would not be what is tested.
  await vi.waitFor(() => expect(screen.getByRole('dialog')).toBe(document.activeElement));
  field.focus();
  await act(async () => navigator.current.close());
  await sheet;
  expect(document.activeElement).toBe(field);
  // The field was added outside React's tree, so `cleanup` wouldn't remove it.
  field.remove();
});

it('only one question about the app is open at a time', async () => {
  await act(async () => {
    askForReview();
    askForReview();
  });
  expect(open()).toEqual(['/Product', 'rate us']);
  await act(async () => tap('Yes'));
  // The question has moved on to its second step; asking again must neither add a route nor return
  // to the first step.
  await act(async () => askForReview());
  expect(screen.getByText('Super! Could you take a minute to rate us?')).toBeDefined();
  expect(open()).toEqual(['/Product', 'rate us']);
});

it('opening a new home above the sign-in sheet closes the sheet', async () => {
  await act(async () => loginBottomSheet(navigator.current, false));
  await act(async () => void navigator.push(SignIn()));
  await act(async () => navigator.current.close());
  expect(open()).toEqual(['/Product', 'sign-in nudge']);
  await act(async () => void navigator.push(SignIn()));
  // Unlike closing the sign-in page, which uncovers the sheet again, this leaves a single route.
  await act(async () => void navigator.replace(Product()));
  expect(open()).toEqual(['/Product']);
});

it('the button of a note runs its action, which has to close the note', async () => {
  const action = vi.fn();
  await act(async () => CustomPopup.popup1Button(navigator.current, 'Note', [], 25, action));
  tap('Got it');
  // The tap alone leaves the note open; it goes when the context handed to the action is closed.
  expect(open()).toEqual(['/Product', 'dialog']);
  await act(async () => action.mock.lastCall![0].close());
  expect(open()).toEqual(['/Product']);
});

it('the coupon note closes after two seconds, but not a popup that opened since', async () => {
  vi.useFakeTimers();
  const [product] = navigator.routes;
  act(() => CustomPopup.couponApplied(product!, 'FIRST15'));
  act(() => vi.advanceTimersByTime(1000));
  act(() => navigator.current.close());
  // This page opens at 1000 ms, after the note was closed by hand. Advancing by 5000 ms passes the
  // note's two seconds, and the page must survive that.
  act(() => void navigator.push(Product()));
  act(() => vi.advanceTimersByTime(5000));
  expect(open()).toEqual(['/Product', '/Product']);

  act(() => CustomPopup.couponApplied(product!, 'FIRST15'));
  act(() => vi.advanceTimersByTime(1999));
  expect(open()).toHaveLength(3);
  act(() => vi.advanceTimersByTime(1));
  expect(open()).toEqual(['/Product', '/Product']);
});

it('the action for a sheet’s cross runs only if the cross was tapped', async () => {
  // The expectation inside the mock checks the order: the sheet is already gone when the action
  // runs.
  const close = vi.fn(() => expect(open()).toEqual(['/Product']));
  const show = () => act(async () => void vemraCommon(navigator.current, '', '', { close }));
  await show();
  await act(async () => navigator.back());
  expect(close).not.toHaveBeenCalled();
  await show();
  tap('Close');
  expect(close).toHaveBeenCalledOnce();
});

it.each([
  { origin: ROUTE_BACK_TO_PRODUCT, beneath: ['/Product', 'sheet'], result: ROUTE_BACK_TO_PRODUCT },
  { origin: 'cart', beneath: ['/Product'], result: undefined },
])('after signing in, the shopper continues at $origin', async ({ origin, beneath, result }) => {
  let answer!: Promise<unknown>;
  await act(async () => {
    answer = getLoginBottomSheet(navigator.current, origin);
  });
  await act(async () => tap('Continue with Email'));
  expect(open()).toEqual([...beneath, '/SingInPage']);
  // Both rows close the sign-in page with the same value. For 'cart' the sheet closed earlier, so
  // its answer was already settled as undefined.
  await act(async () => navigator.current.close(ROUTE_BACK_TO_PRODUCT));
  await expect(answer).resolves.toBe(result);
  expect(open()).toEqual(['/Product']);
});
