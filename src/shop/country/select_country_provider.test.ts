/*
 * Runs the two calls behind the choice of a country against a test backend, and checks both what
 * the caller gets and which toast the shopper sees.
 */
import { expect, it, vi } from 'vitest';
import { FAILURE_TEXT, OFFLINE_TEXT } from '@/core/state/failure_texts';
import { connection } from '@/platform/connection';
import { testBackend } from '@/test_backend';
import { SelectCountryProvider } from './select_country_provider';

const { sent, answer, toast } = testBackend();

// All three answers have status 200. A failure with a text in its data comes back as a list
// holding only that message; without one the caller gets undefined, and the toast shows the
// general text.
it.each([
  [{ message: 'failure', data: { message: 'Closed' } }, { message: 'Closed' }, 'Closed'],
  [{ message: 'failure' }, undefined, FAILURE_TEXT],
  [{ message: 'Success', data: { list: [] } }, { data: { list: [] } }, undefined],
])(
  'the list of countries, answered with %j, gives %j and the message "%s"',
  async (body, list, text) => {
    answer(200, body);
    const countries = await SelectCountryProvider.getCountryCurrency();
    if (list) expect(countries).toMatchObject(list);
    else expect(countries).toBeUndefined();
    expect(await toast()).toBe(text);
  },
);

it("a shopper can't change her country without a connection", async () => {
  vi.spyOn(connection, 'current').mockResolvedValue('none');
  expect(await SelectCountryProvider.selCountryChnage(223)).toBe(false);
  expect(await toast()).toBe(OFFLINE_TEXT);
  expect(sent).not.toHaveBeenCalled();
});
