import { act, cleanup, createEvent, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { whileBusy } from '@/core/state/loader';
import { AppNavigator } from './navigator';
import { NavigatorView } from './navigator_view';
import { usePageContext } from './page_context';
import { page } from './page_value';

/**
 * Each page has a button in the same place that opens the next page, and one that switches between
 * APPLY and REMOVE.
 */
function Step({ number }: { number: number }) {
  const context = usePageContext();
  const [applied, setApplied] = useState(false);
  const open = () => void context.navigator.push(Steps({ number: number + 1 }));
  return (
    <>
      <button type="button" onClick={() => setApplied(!applied)}>
        {applied ? 'REMOVE' : 'APPLY'}
      </button>
      <button type="button" aria-label="Back" onClick={() => context.close()}>
        {`Leave ${number}`}
      </button>
      <button type="button" onClick={open}>
        {`Open ${number + 1}`}
      </button>
    </>
  );
}
const Steps = page('Step', async () => ({ default: Step }));

let navigator: AppNavigator;
beforeEach(async () => {
  await Steps.kind.preload();
  navigator = new AppNavigator(Steps({ number: 1 }), () => Steps({ number: 1 }));
  await act(async () => render(<NavigatorView navigator={navigator} />));
});
afterEach(cleanup);

/** All taps come at the same time, however long a busy machine takes in between. */
const tap = (name: string, x = 100) => tapAt(0, screen.getByText(name), x);

async function tapAt(timeStamp: number, button: HTMLElement, clientX = 100): Promise<void> {
  const event = createEvent.click(button, { detail: 1, clientX });
  Object.defineProperty(event, 'timeStamp', { value: timeStamp });
  await act(async () => void fireEvent(button, event));
}

it('opens one page, however often the shopper taps the same place in a row', async () => {
  for (const place of ['Open 2', 'Open 3', 'Open 3', 'Open 3']) await tap(place);
  expect(navigator.routes).toHaveLength(2);
  await tap('Open 3', 300);
  expect(navigator.routes).toHaveLength(3);
});

it('ignores a second tap on a button that has just changed from APPLY to REMOVE, but not on its neighbours', async () => {
  await tap('APPLY');
  await tap('REMOVE');
  expect(screen.getByText('REMOVE')).toBeDefined();
  vi.spyOn(document, 'elementFromPoint').mockReturnValue(screen.getByText('REMOVE'));
  await tap('Open 2');
  expect(navigator.routes).toHaveLength(2);
});

it('takes a tap that turns a switch back only from a shopper who can have seen it turn', async () => {
  const { timeStamp } = new Event('click');
  const button = screen.getByText('APPLY');
  for (const late of [0, 200, 400]) await tapAt(timeStamp + late, button);
  expect(button.textContent).toBe('REMOVE');
  await tapAt(timeStamp + 750, button);
  expect(button.textContent).toBe('APPLY');
});

it('hears whoever has begun to tap a button a little before it took taps', async () => {
  const button = screen.getByText('Open 2');
  vi.spyOn(document, 'elementFromPoint').mockReturnValue(button);
  await tapAt(0, button.parentElement!);
  await tap('Open 2');
  expect(navigator.routes).toHaveLength(2);
});

it('takes a tap on the page as soon as a sheet above it has closed, but not one that was meant for the sheet', async () => {
  await act(async () => {
    navigator.showPopup((sheet) => (
      <button type="button" onClick={() => sheet.close()}>
        Cancel
      </button>
    ));
  });
  await tap('Cancel');
  await tap('Open 2');
  expect(navigator.currentPage).toBe(navigator.routes[0]);
  await tap('Open 2', 300);
  expect(navigator.currentPage).not.toBe(navigator.routes[0]);
});

describe('when a list closes the gap that a tap has left', () => {
  const atOnce = (remove: () => Promise<void>) => remove();

  /** Taps the first of three rows, and then what has come into its place. Gives what is left. */
  async function removeTwice(remove: typeof atOnce, apart: number) {
    const Rows = () => {
      const [rows, setRows] = useState(['Home', 'Office', 'Others']);
      return rows.map((row) => (
        <button
          key={row}
          type="button"
          onClick={() => void remove(async () => setRows(rows.filter((one) => one !== row)))}
        >
          REMOVE
        </button>
      ));
    };
    await act(async () => void navigator.push(page('List', async () => ({ default: Rows }))()));
    const { timeStamp } = new Event('click');
    for (const late of [0, apart]) await tapAt(timeStamp + late, screen.getAllByText('REMOVE')[0]!);
    return screen.getAllByText('REMOVE');
  }

  it.each([
    ['a double tap removes one row', atOnce, 200, 2],
    ['a shopper who has seen it go removes the next one', atOnce, 400, 1],
    ['an impatient shopper who had to wait for the shop removes one row', whileBusy, 400, 2],
  ])('%s', async (_, remove, apart, left) => {
    expect(await removeTwice(remove, apart)).toHaveLength(left);
  });
});

it('whoever taps twice to see all addresses does not choose the one that comes into this place', async () => {
  const choose = vi.fn();
  const Addresses = () => {
    const [showsAll, setShowsAll] = useState(false);
    if (showsAll) return <p onClick={choose}>Sister</p>;
    return (
      <button type="button" className="more" onClick={() => setShowsAll(true)}>
        All
      </button>
    );
  };
  await act(async () => void navigator.push(page('List', async () => ({ default: Addresses }))()));
  const { timeStamp } = new Event('click');
  await tapAt(timeStamp, screen.getByText('All'));
  await tapAt(timeStamp + 400, screen.getByText('Sister'));
  expect(choose).not.toHaveBeenCalled();
});

it('goes back once for every tap on back', async () => {
  await tap('Open 2');
  await tap('Open 3', 300);
  await tap('Leave 3', 20);
  await tap('Leave 2', 20);
  await vi.waitFor(() => expect(navigator.currentPage).toBe(navigator.routes[0]));
});

it("puts the keyboard's focus back where it was when the shopper returns to a page, or on the page if that is hidden", async () => {
  const button = screen.getByText('Open 2');
  for (const isHidden of [false, true]) {
    button.focus();
    await act(async () => button.click());
    await vi.waitFor(() => expect(document.activeElement).toHaveProperty('dataset.top', 'true'));
    button.hidden = isHidden;
    await act(async () => navigator.back());
    const place = isHidden ? button.closest('section') : button;
    await vi.waitFor(() => expect(document.activeElement).toBe(place));
  }
});

describe('when something cannot be drawn', () => {
  let fault: Error | undefined;
  const reported = vi.fn();
  const Broken = () => {
    if (fault) throw fault;
    return 'Drawn';
  };
  const Brittle = page('Brittle', async () => ({ default: Broken }));

  beforeEach(() => {
    fault = new Error('A fault in a page');
    vi.stubGlobal('reportError', reported.mockClear());
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
  });

  it('a page offers to try again, and back still leaves it', async () => {
    await act(async () => void navigator.push(Brittle()));
    await tap('RETRY');
    expect(reported.mock.calls).toEqual([[fault], [fault]]);
    fault = undefined;
    await tap('RETRY', 300);
    expect(screen.getByText('Drawn')).toBeDefined();
    await act(async () => navigator.back());
    await tap('Open 2');
    expect(navigator.currentPage.shows(Steps({ number: 2 }))).toBe(true);
  });

  it('a sheet closes, and the page below it takes taps', async () => {
    await act(async () => void navigator.showPopup(() => <Broken />));
    expect(reported.mock.calls).toEqual([[fault]]);
    await tap('Open 2');
    expect(navigator.currentPage.shows(Steps({ number: 2 }))).toBe(true);
  });
});
