import { act, cleanup, createEvent, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { useAimedTaps } from './aimed_taps';
import { AppNavigator } from './navigator';
import { PageContextProvider } from './page_context';
import { page } from './page_value';

afterEach(cleanup);

const order = vi.fn();

function Order() {
  const place = useAimedTaps<HTMLButtonElement>('₹100');
  return (
    <button ref={place} type="button" onClick={order}>
      Order
    </button>
  );
}

it('a tap orders only if the button has been in sight for a moment since the sheet above it has gone', () => {
  let now = 0;
  Element.prototype.animate = () => ({ startTime: now }) as unknown as Animation;
  const Payment = page('Payment', async () => ({ default: Order }));
  const navigator = new AppNavigator(Payment(), () => Payment());
  const { current } = navigator;
  render(
    <PageContextProvider value={current}>
      <Order />
    </PageContextProvider>,
  );
  const tapAt = (timeStamp: number) => {
    const button = screen.getByText('Order');
    const tap = createEvent.click(button, { detail: 1 });
    Object.defineProperty(tap, 'timeStamp', { value: timeStamp });
    fireEvent(button, tap);
  };

  act(() => void navigator.showPopup(() => null));
  const { current: sheet } = navigator;
  now = 5000;
  act(() => sheet.close());
  tapAt(5100);
  now = 5250;
  act(() => navigator.settled(sheet));
  tapAt(5900);
  expect(order).not.toHaveBeenCalled();
  tapAt(6100);
  expect(order).toHaveBeenCalledOnce();
});
