import { firstValueFrom } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { AppNavigator } from '@/core/navigation/navigator/navigator';
import { AppHome } from '@/core/navigation/pages';
import { FAILURE_TEXT, OFFLINE_TEXT } from '@/core/networking/failure_texts';
import { connection } from '@/platform/connection';
import { testBackend } from '@/test_backend';
import { CountrySelectBloc } from './country_select_bloc';
import { TagServiceBloc } from './tag_service_bloc';

const { sent, toast } = testBackend();
const { current: context } = new AppNavigator(AppHome(), () => AppHome());

const answer = (message: string, data?: object, status = 200) =>
  new Response(JSON.stringify({ status, message, data }), { status });

it.each([
  ['its own text', answer('failure', { message: 'Closed' }, 400), { message: 'Closed' }, 'Closed'],
  ['no text', answer('success', {}), { message: 'Something went wrong' }, 'Something went wrong'],
  ['no data', answer('failure', undefined, 400), undefined, FAILURE_TEXT],
  ['countries', answer('Success', { list: [] }), { data: { list: [] } }, undefined],
])('the list of countries: an answer with %s', async (_, response, list, text) => {
  sent.mockResolvedValue(response);
  const bloc = new CountrySelectBloc();
  await bloc.getAllCountryCurrencies();
  const published = await firstValueFrom(bloc.allCountryCurrencies);
  if (list) expect(published).toMatchObject(list);
  else expect(published).toBeUndefined();
  expect(await toast()).toBe(text);
});

it('no country is chosen without a connection', async () => {
  vi.spyOn(connection, 'current').mockResolvedValue('none');
  const bloc = new CountrySelectBloc();
  expect(await bloc.setCountryChange(223)).toBe(false);
  expect(await firstValueFrom(bloc.selCountryResult)).toBe(false);
  expect(await toast()).toBe(OFFLINE_TEXT);
  expect(sent).not.toHaveBeenCalled();
});

it('each link gets its own answer, in whatever order they come', async () => {
  let answerFirst!: (response: Response) => void;
  sent.mockReturnValueOnce(new Promise((resolve) => (answerFirst = resolve)));
  sent.mockResolvedValueOnce(answer('Success', { url: '/x/2', url_tag: 'pdp' }));
  const bloc = new TagServiceBloc();
  void bloc.tagService(context, 'https://shop/1');
  const first = firstValueFrom(bloc.tagFetcher);
  await vi.waitFor(() => expect(sent).toHaveBeenCalledOnce());
  void bloc.tagService(context, 'https://shop/2');
  expect(await firstValueFrom(bloc.tagFetcher)).toEqual({ url: '/x/2', urlTag: 'pdp' });
  answerFirst(answer('failure', {}, 404));
  expect(await first).toEqual({});
  expect(await toast()).toBeUndefined();
});
