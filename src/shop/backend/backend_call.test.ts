/*
 * Runs `backendCall` against a stubbed shop and checks three things together: the result the
 * caller gets, the toast the shopper reads and what was really sent. The first half covers how a
 * single answer is classed as success, refusal, time-out or late. The second half covers changes
 * whose answer was lost: there an `Owner` asks the shop through the `ask` mock, and `backendCall`
 * combines that list with the failure. Those tests depend on order, because `ask` and `answer`
 * have to be set before the tap that uses them.
 */
import { beforeEach, describe, expect, it, test, vi } from 'vitest';
import { connection } from '@/platform/connection';
import { recordedCalls } from '@/platform/services/recorder';
import { locator } from '@/core/state/registry';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { testBackend } from '@/test_backend';
import {
  backendCall,
  dataMessage,
  MAYBE_TWICE,
  topMessage,
  type BackendCall,
  type Failure,
} from './backend_call';
import { BaseClientAPI } from './base_client_api';
import { lookAgain, Owner } from './owner';
import { saysSuccess } from './service_manners';
import { FAILURE_TEXT, OFFLINE_TEXT, TIMEOUT_TEXT } from '@/core/state/failure_texts';

const { sent, answer, toast } = testBackend();

type Result = { data: unknown } | { failure: Failure };

/**
 * `read` and `fail` give different shapes, so a result shows which of the two ran. The options are
 * spread last and can replace any default, and without a `method` the call is a GET.
 */
const call = (options: Partial<BackendCall<Result>> = {}): Promise<Result> =>
  backendCall<Result>({
    label: 'Test : ',
    url: 'http://localhost:5173/korvex/cart/v1/cart',
    read: ({ data }) => ({ data }),
    fail: (failure) => ({ failure }),
    ...options,
  });

/**
 * Matches only the fields named here. Without a `code` the number isn't checked at all, so a row
 * that cares about it has to pass one.
 */
const failed = (text: string, kind: Failure['kind'], code?: number) => ({
  failure: expect.objectContaining({ text, kind, ...(code === undefined ? {} : { code }) }),
});

// The accepted spelling depends on the path, not just on the service: under `/velquor/v1`,
// "success" counts for `accounts/insights` but not for `countries`.
test.each([
  ['/velquor/v1/accounts/insights', 'success', true],
  ['/velquor/v1/otp/verify', 'success', true],
  ['/velquor/v1/checkout/process-cod-order', 'success', true],
  ['/velquor/v1/countries', 'success', false],
  ['/korvex/order/v1/checkout/order-acknowledgement/7', 'success', true],
  ['/korvex/my-order/v1/user/orders', 'Success', false],
  ['/korvex/profile/v1/users/7/wallet/summary', 'Success', false],
])('from %s, "%s" means success: %s', (path, message, isSo) => {
  expect(saysSuccess(`https://shop.example${path}`, { message })).toBe(isSo);
});

describe('backendCall', () => {
  // Each row gives the status, the body, the extra options and the expected result. With
  // `successCode` 1503, an answer carrying 1504 is no success, so `answerText` supplies "No".
  // Numbers sent as text are read as numbers: "1602" becomes 1602, and 911 is used only when the
  // refusal has no number. The last two rows end as `error` instead of `answered`, because
  // something throws before the answer can be classed; for the HTML page it is `JSON.parse`.
  it.each<[string, number, unknown, Partial<BackendCall<Result>>, unknown]>([
    ['success in any letter case', 200, { message: 'SUCCESS', data: 1 }, {}, { data: 1 }],
    [
      'a success without its number',
      200,
      { message: 'success', data: { code: 1504, message: 'No' } },
      { successCode: 1503, answerText: dataMessage },
      failed('No', 'answered'),
    ],
    [
      'a refusal',
      202,
      { message: 'Blocker', data: { message: 'Sold out', code: 1933 } },
      { refusalCode: 911 },
      failed('Sold out', 'refused', 1933),
    ],
    [
      'a success with its number as a text',
      200,
      { message: 'success', data: { code: '1503' } },
      { successCode: 1503 },
      { data: { code: '1503' } },
    ],
    [
      'a refusal with its number as a text',
      202,
      { message: 'Blocker', data: { message: 'Your bag is empty', code: '1602' } },
      { refusalCode: 911 },
      failed('Your bag is empty', 'refused', 1602),
    ],
    [
      'a refusal that says nothing',
      202,
      { message: 'Blocker' },
      { refusalCode: 911 },
      failed(FAILURE_TEXT, 'refused', 911),
    ],
    [
      'a refusal inside a 200',
      200,
      { message: 'blocker', data: { message: 'Gone', code: 1701 } },
      {},
      failed('Gone', 'refused', 1701),
    ],
    [
      'a failure that hides in the data',
      200,
      { message: 'success', data: { message: 'failure' } },
      { successInData: true },
      failed(FAILURE_TEXT, 'answered'),
    ],
    ['an unknown word', 200, { message: 'OK', data: {} }, {}, failed(FAILURE_TEXT, 'answered')],
    ['an answer without a success word', 200, { data: {} }, {}, failed(FAILURE_TEXT, 'error')],
    ['an HTML page', 502, '<html>Bad gateway</html>', {}, failed(FAILURE_TEXT, 'error')],
  ])('recognises %s', async (_, status, body, options, expected) => {
    answer(status, body);
    const result = await call(options);
    expect(result).toEqual(expected);
    // A failure's text is also its toast. The successes here pass no `successToast`, so they must
    // show none.
    expect(await toast()).toBe('failure' in result ? result.failure.text : undefined);
  });

  it('sends nothing without a connection', async () => {
    vi.mocked(connection.current).mockResolvedValue('other');
    expect(await call()).toEqual(failed(OFFLINE_TEXT, 'offline'));
    expect(sent).not.toHaveBeenCalled();
  });

  it('tells the shopper that a request has timed out', async () => {
    sent.mockRejectedValue(new DOMException('signal timed out', 'TimeoutError'));
    expect(await call({ recordTimeout: false })).toEqual(failed(TIMEOUT_TEXT, 'timeout'));
    expect(await toast()).toBe(TIMEOUT_TEXT);
    // `recordTimeout: false` silences only the error report; the shopper still gets the toast
    // checked above.
    expect(recordedCalls('Crashlytics', 'recordError')).toEqual([]);
  });

  // Both answers arrive after she was signed out. The 403 still reaches the caller with its own
  // text, while the 200 becomes `late` with an empty text.
  it.each([
    ['that ends her session', 403, failed('No', 'answered')],
    ['for whoever had the phone before', 200, failed('', 'late')],
  ])('tells the caller of an answer %s', async (_, status, expected) => {
    currentShopper.signedIn({ customer_id: '41' });
    // Signing out inside the mocked request puts the change of shopper between sending and
    // answering, which is the moment `attempt` has to notice.
    sent.mockImplementation(async () => {
      currentShopper.signedOut();
      return Response.json({ message: 'No', data: {} }, { status });
    });
    // The client reports a 403 to the session if the request carried a trail id, and waits for it.
    // The stub keeps that step from doing anything else.
    vi.spyOn(locator.find(BaseClientAPI).session, 'refused').mockResolvedValue();
    expect(await call({ answerText: topMessage })).toEqual(expected);
  });

  it('keeps the numbers and PINs of gift cards out of its reports', async () => {
    answer(404, { message: 'no', data: {} });
    await call({
      url: 'http://localhost:5173/korvex/checkout/v1/gift-card/6041234567891234/her-pin',
    });
    // The request itself must keep the real number and PIN, or the shop couldn't find the card.
    // Only the reports are masked.
    expect(sent.mock.calls[0]![0]).toContain('6041234567891234/her-pin');
    // Waits for a report to exist. On an empty list the check below would pass without proving
    // anything.
    await vi.waitFor(() => expect(recordedCalls('Segment', 'track')).toHaveLength(1));
    expect(JSON.stringify(recordedCalls())).not.toMatch(/6041234567891234|her-pin/);
  });

  describe('for a change to which the answer was lost', () => {
    // A 200 that isn't JSON counts as lost: parsing throws, the status is not a 4xx, and the
    // failure gets the kind `error`, which `isUnheard` accepts.
    const lost = () => answer(200, '<html>');
    beforeEach(() => ask.mockReset());
    const ask = vi.fn<() => Promise<string[] | undefined>>();
    const bag = new Owner(ask);
    // The first argument completes "We don't know yet whether …", the second turns the shop's list
    // into a result or undefined, and 1601 is the refusal number that contradicts the app.
    const add = (piece: string) =>
      call({
        changes: bag.change<Result>(
          `${piece} is there`,
          (pieces) => (pieces.includes(piece) ? { data: pieces } : undefined),
          [1601],
        ),
        // After a successful lookup there is no answer to quote, so `tellSuccess` passes an empty
        // envelope and the text falls back to "Added".
        successToast: (envelope) => dataMessage(envelope) ?? 'Added',
      });

    /** Taps again as soon as nobody knows. The shop says only later what was there after the first. */
    async function tapTwice(
      tap: () => Promise<Result>,
      saidLate: string[] | undefined,
      answerAgain: () => void,
    ): Promise<Result> {
      lost();
      // Holds only for the first lookup; later ones get what the test set with
      // `mockResolvedValue`. The answer takes 12 seconds, so the first tap has already ended as
      // doubtful after 10, and the 2 seconds after the second tap let it arrive.
      ask.mockImplementationOnce(
        () => new Promise((resolve) => setTimeout(() => resolve(saidLate), 12_000)),
      );
      const first = tap();
      // The lookup must have begun before the clock moves, or its 12 seconds would start too late.
      await vi.waitFor(() => expect(ask).toHaveBeenCalled());
      await vi.advanceTimersByTimeAsync(10_000);
      expect(await first).toMatchObject({ failure: { kind: 'doubtful' } });
      answerAgain();
      const second = tap();
      await vi.advanceTimersByTimeAsync(2000);
      return second;
    }

    // An empty list is a clear no, so the original failure stands. Undefined means the shop didn't
    // say, and only then is the change doubtful.
    it.each<[string, string[] | undefined, unknown, string]>([
      ['it has happened', ['gown'], { data: ['gown'] }, 'Added'],
      ['it has not', [], failed(FAILURE_TEXT, 'error'), FAILURE_TEXT],
      [
        'nobody knows',
        undefined,
        failed("We don't know yet whether gown is there.", 'doubtful'),
        "We don't know yet whether gown is there.",
      ],
    ])('tells the shopper when %s', async (_, pieces, expected, text) => {
      lost();
      ask.mockResolvedValue(pieces);
      expect(await add('gown')).toEqual(expected);
      expect(await toast()).toBe(text);
      expect(sent).toHaveBeenCalledOnce();
    });

    it('sends every other change, and the same one again', async () => {
      lost();
      ask.mockResolvedValue(undefined);
      await add('gown');
      answer(200, { message: 'success', data: 'there' });
      expect(await add('saree')).toEqual({ data: 'there' });
      expect(await add('gown')).toEqual({ data: 'there' });
      expect(sent).toHaveBeenCalledTimes(3);
      expect(ask).toHaveBeenCalledOnce();
    });

    // 1701 is not among the contradictions, so alone it would cause no lookup. It does here
    // because the first try is still open; the shop is asked, and "Added" replaces "Only once".
    it('takes a refusal of the second try for what it is: the first one has worked', async () => {
      lost();
      ask.mockResolvedValue(undefined);
      await add('gown');
      answer(202, { message: 'Blocker', data: { message: 'Only once', code: 1701 } });
      ask.mockResolvedValue(['gown']);
      expect(await add('gown')).toEqual({ data: ['gown'] });
      expect(await toast()).toBe('Added');
    });

    // The late empty list describes the bag before the second request, which was lost as well. It
    // can't settle that one, so the result stays doubtful.
    it("doesn't take what the shop said after the first try for a no to the second", async () => {
      ask.mockResolvedValue(undefined);
      const second = await tapTwice(() => add('gown'), [], lost);
      expect(second).toMatchObject({ failure: { kind: 'doubtful' } });
    });

    it("asks the shop when the connection is back, but for nothing that isn't in doubt", async () => {
      lost();
      ask.mockResolvedValue(undefined);
      await add('gown');
      ask.mockResolvedValue(['gown']);
      lookAgain();
      // The doubt must be gone before the second `lookAgain`, which then has nothing to ask. That
      // makes two questions: one after the lost answer, one from the first `lookAgain`.
      await vi.waitFor(() => expect(bag.isInDoubt).toBe(false));
      lookAgain();
      expect(ask).toHaveBeenCalledTimes(2);
    });

    // With 1701 and no earlier try the refusal is final. With 1601 the shop is asked and the piece
    // is found, so the caller gets a success, but the toast keeps the shop's own words.
    it('asks the shop after a refusal that contradicts the app, but after no other answer', async () => {
      ask.mockResolvedValue(['gown']);
      answer(202, { message: 'Blocker', data: { code: 1701 } });
      await add('gown');
      expect(ask).not.toHaveBeenCalled();
      answer(202, { message: 'Blocker', data: { message: 'It is there', code: 1601 } });
      expect(await add('gown')).toEqual({ data: ['gown'] });
      expect(await toast()).toBe('It is there');
    });

    // The page can't be parsed, but 413 is a 4xx, so the failure is `answered` instead of `error`
    // and nothing is left in doubt.
    it('counts a declined change as not made, even if the answer is a web page', async () => {
      answer(413, '<h1>Too large</h1>');
      expect(await add('gown')).toEqual(failed(FAILURE_TEXT, 'answered'));
      expect(ask).not.toHaveBeenCalled();
    });

    // The second column is the first lookup's late answer, the third is what later lookups say.
    // "found" means nothing was sent again, "sent" that a second request went out. A clear no
    // allows a plain "Added"; if nobody knows, the toast must warn with `MAYBE_TWICE`.
    it.each<[string, string[] | undefined, string[] | undefined, unknown, string]>([
      ['that it is there', undefined, ['gift'], { data: 'found' }, 'Added'],
      ['that it is not there', undefined, [], { data: 'sent' }, 'Added'],
      ['nothing', undefined, undefined, { data: 'sent' }, MAYBE_TWICE],
      ['too late that it is there', ['gift'], undefined, { data: 'found' }, 'Added'],
    ])(
      'looks an addition up before it is sent again; the shop says %s',
      async (_, late, now, expected, text) => {
        // `isAddition` makes a repeat go through `addAgain`, which asks before sending, because a
        // second request could add a second gift.
        const buy = () =>
          call({
            changes: {
              ...bag.change<Result>('a gift is there', (all) =>
                all.includes('gift') ? { data: 'found' } : undefined,
              ),
              isAddition: true,
            },
            successToast: 'Added',
          });
        ask.mockResolvedValue(now);
        const sendsAgain = () => answer(200, { message: 'success', data: 'sent' });
        expect(await tapTwice(buy, late, sendsAgain)).toEqual(expected);
        expect(await toast()).toBe(text);
      },
    );

    // An offline failure is neither unheard nor carries an envelope, so there is nothing to look
    // up.
    it("doesn't ask the shop about a change that was never sent", async () => {
      vi.mocked(connection.current).mockResolvedValue('none');
      expect(await add('gown')).toEqual(failed(OFFLINE_TEXT, 'offline'));
      expect(ask).not.toHaveBeenCalled();
    });
  });
});
