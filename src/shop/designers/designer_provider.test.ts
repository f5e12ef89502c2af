/*
 * Checks how lists of designers are fetched and read, and how a shopper follows or unfollows one,
 * by looking at the addresses sent, the results and the toasts. `testBackend` supplies the
 * answers. The calls about the shopper's own designers need `signIn` first, since they take her
 * customer id and e-mail address from `currentShopper`.
 */
import { expect, test } from 'vitest';
import { prefs } from '@/core/state/preferences';
import { UserLogin } from '@/shop/shopper/user_login';
import type { PageContext } from '@/core/navigation/page_context';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { testBackend } from '@/test_backend';
import { DesignerModel } from './designer_model';
import { DesignerProvider } from './designer_provider';

const { sent, answer, toast } = testBackend();
const page = {} as PageContext;
const success = (data: object) => ({ message: 'Success', data });
const signIn = () =>
  currentShopper.signedIn(UserLogin.fromJson({ customer_id: 5, email: 'asha@x.example' }));

test('a list keeps the letters and the designers in the shop’s order', async () => {
  const list = {
    S: [
      { id: 1, name: 'Sui', following: true },
      { id: 2, name: 'Sona' },
    ],
    A: [],
  };
  answer(200, success({ list }));
  const { designers, filters } = await DesignerProvider.getDesigners('designers', '3,4');
  // The map is spread into an array because `toEqual` ignores the order of a map's entries. S has
  // to stay before A, as in the answer.
  expect([...designers!]).toEqual([
    [
      'S',
      [
        { id: 1, name: 'Sui', following: true },
        { id: 2, name: 'Sona', following: false },
      ],
    ],
    ['A', []],
  ]);
  expect(filters).toEqual([]);
  expect(sent.mock.lastCall![0]).toMatch(/\/velquor\/v1\/designers\?id=3%2C4$/);
  // An empty array in place of the object of letters counts as no designers, not as a failure.
  answer(200, success({ list: [] }));
  expect(await DesignerProvider.getDesigners('featured-designers')).toMatchObject({
    designers: new Map(),
  });
});

test('one odd value hides neither the other designers nor the one who has it', () => {
  // The id "7" is read as a number and a `following` of 0 as false. The null beside Asha is
  // dropped, while the letter B, whose group is null, stays with an empty list.
  const list = { A: [{ id: '7', name: 'Asha', following: 0 }, null], B: null };
  const { designers, filters } = DesignerModel.fromJson({ data: { list, filters: [null] } });
  expect([...designers!]).toEqual([
    ['A', [{ id: 7, name: 'Asha', following: false }]],
    ['B', []],
  ]);
  expect(filters).toEqual([]);
});

test.each([
  { status: 200, said: { message: 'success', data: { message: 'Not today', list: {} } } },
  { status: 500, said: { message: 'Down', data: { message: 'Not today' } } },
])(
  'designers are asked for once more if the answer is no list: $said.message',
  async ({ status, said }) => {
    answer(status, said);
    expect(await DesignerProvider.getDesigners('designers')).toEqual({
      error: 'Something Went Wrong. Please try after some time!',
    });
    // The repeat runs with `isAgain` set, so its failure ends the matter and no third request
    // follows.
    expect(sent).toHaveBeenCalledTimes(2);
    expect(await toast()).toBe('Not today');
  },
);

test('a shopper follows designers under her e-mail address', async () => {
  signIn();
  answer(200, { message: 'success', data: { message: 'Done' } });
  expect(await DesignerProvider.followUnfollowDesigner(page, true, 42)).toBe(true);
  const [url, request] = sent.mock.lastCall!;
  expect(url).toMatch(/\/profile\/v1\/users\/designers\/follow\/42$/);
  expect(request).toMatchObject({ method: 'POST', body: '{"email":"asha@x.example"}' });
  expect(await toast()).toBe('Done');
  expect(prefs().getBool('show_signup_bottom_sheet')).toBe(true);

  // A refusal gives false instead of throwing, and the shop's own text reaches the shopper.
  answer(202, { message: 'Blocker', data: { message: 'She has left', code: 1 } });
  expect(await DesignerProvider.followUnfollowDesigner(page, false, 42)).toBe(false);
  expect(sent.mock.lastCall![0]).toContain('/unfollow/42');
  expect(await toast()).toBe('She has left');
});

test("designers on the shopper's own list are shown as followed", async () => {
  signIn();
  // The answer says nothing about `following`; the true expected below comes from `areFollowed`,
  // which the provider passes for this list.
  answer(200, { message: 'success', data: { list: { I: [{ id: 1, name: 'Ilaira' }] } } });
  const { designers } = await DesignerProvider.getFollowingDesigners(page);
  expect(designers?.get('I')).toEqual([{ id: 1, name: 'Ilaira', following: true }]);
  expect(sent.mock.lastCall![0]).toMatch(/\/users\/5\/designers$/);
});
