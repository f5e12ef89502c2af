/*
 * Runs the calls for a return against a stubbed backend and checks what the caller gets and what
 * was sent. Each test sets the next answer, makes the call and then inspects the result; the
 * recorded requests are shared through `sent`. The cases turn on when an answer counts as success,
 * which text explains a failure, and how long a request may take.
 */
import { expect, test, vi } from 'vitest';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { testBackend } from '@/test_backend';
import { ReturnRepoProvider } from './return_repo_provider';

const { sent, answer, toast } = testBackend();
const line = { orderId: 7, orderDetailId: 71 };

/**
 * Skips GET requests, so a lookup sent after the change doesn't hide it. The path is what follows
 * "v1" in the address.
 */
const lastChange = () => {
  const [url, request] = sent.mock.calls.findLast(([, { method } = {}]) => method !== 'GET')!;
  return { path: new URL(String(url)).pathname.split('v1')[1], request: request! };
};

// "success" counts in any case. The null and the number 4 are no texts, so they become undefined,
// which `toEqual` treats like a missing key. In a refusal, the message inside `data` comes before
// the one at the top.
test.each([
  [{ message: 'success', data: { information: 'Taken' } }, { information: 'Taken' }],
  [{ message: 'Success', data: { information: null, pickup_information: 4 } }, {}],
  [{ message: 'success' }, {}],
  [
    { message: 'blocker', data: { message: 'Too late' } },
    { error: 'Too late', errorState: 'refused' },
  ],
  [{ message: 'Not now' }, { error: 'Not now', errorState: 'refused' }],
])('a return that is answered with %j gives %j', async (envelope, result) => {
  answer(200, envelope);
  expect(await ReturnRepoProvider.returnInit(line, { reason_id: 1 })).toEqual(result);
  expect(lastChange().path).toBe('/user/orders/7/71/return-item');
  // The caller shows the outcome.
  expect(await toast()).toBeUndefined();
});

test('photos are sent together, and the shopper reads why if they fail to arrive', async () => {
  const photos = ['one', 'two'].map((text) => new File([text], 'photo.jpg'));
  const upload = () => ReturnRepoProvider.uploadImagesReturn(line, photos);
  // "Images" is no success word, but a list with one picture is enough to succeed.
  answer(200, { message: 'Images', data: { images: ['/1.jpg'] } });
  expect(await upload()).toBeUndefined();
  const { path, request } = lastChange();
  expect([path, request.method]).toEqual(['/user/orders/7/71/return-item-images', 'POST']);
  // Both files came in as "photo.jpg", so the numbers in the names are given by the provider.
  const parts = (request.body as FormData).getAll('pictures') as File[];
  expect(parts.map(({ name, type }) => [name, type])).toEqual([
    ['photo-1.jpg', 'application/octet-stream'],
    ['photo-2.jpg', 'application/octet-stream'],
  ]);

  // Without a list of images, the success word decides.
  answer(200, { message: 'Success', data: { message: 'Thank you' } });
  expect(await upload()).toBeUndefined();

  // An empty list fails despite "success". With status 200 the top message is never shown, so the
  // second row falls back to the general text. After the 500 the outcome is open, and the sentence
  // is built from the `whether` text of the call.
  const failures: [status: number, body: unknown, text: string][] = [
    [200, { message: 'success', data: { images: [], message: 'Too dark' } }, 'Too dark'],
    [200, { message: 'success', data: { images: [] } }, FAILURE_TEXT],
    [200, { message: 'blocker', data: { message: 'Too late' } }, 'Too late'],
    [413, '<h1>Too large</h1>', FAILURE_TEXT],
    [500, { message: '' }, "We don't know yet whether your photos have reached us."],
  ];
  for (const [status, body, text] of failures) {
    answer(status, body);
    expect(await upload()).toBe(text);
  }
});

test('photos have more time to be sent than other requests', async () => {
  // Fake timers don't move the clock of the real `AbortSignal.timeout`, so it is rebuilt on
  // `setTimeout`.
  vi.spyOn(AbortSignal, 'timeout').mockImplementation((limit) => {
    const expiry = new AbortController();
    setTimeout(() => expiry.abort(new DOMException('Too late', 'TimeoutError')), limit);
    return expiry.signal;
  });
  const taken = { message: 'success', data: { images: ['/1.jpg'] } };
  sent.mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, 120_000));
    return Response.json(taken);
  });
  const uploaded = ReturnRepoProvider.uploadImagesReturn(line, [new File(['one'], 'photo.jpg')]);
  const returned = ReturnRepoProvider.returnInit(line, { reason_id: 1 });
  // Both requests must be waiting before the clock moves. After 120 seconds the upload still
  // succeeds, while the return has given up.
  await vi.waitFor(() => expect(sent).toHaveBeenCalledTimes(2));
  await vi.advanceTimersByTimeAsync(120_000);
  expect(await uploaded).toBeUndefined();
  expect(await returned).toEqual({ error: expect.stringContaining('your request') });
});

test('after the shopper has given the day of the delivery, she learns whether she can return the line', async () => {
  answer(200, { message: 'SUCCESS', data: { return_eligibility: { returnable: 1 } } });
  expect(await ReturnRepoProvider.selDeliveryDate(line, '2027-02-14')).toEqual({ returnable: 1 });
  expect(lastChange().request.body).toBe('{"delivered_date":"2027-02-14"}');
  // A missing `returnable` is read as 0.
  answer(200, { message: 'success', data: { return_eligibility: { message: 'Late' } } });
  expect(await ReturnRepoProvider.selDeliveryDate(line, '2027-02-14')).toEqual({
    message: 'Late',
    returnable: 0,
  });
});
