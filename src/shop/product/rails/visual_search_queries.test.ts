/*
 * Checks the parameters of both visual search queries, above all how the shopper's country decides
 * the filter. The country is shared state that the queries read when they are called, so each test
 * sets it first.
 */
import { afterEach, expect, test } from 'vitest';
import { currentPlace } from '@/shop/shopper/current_place';
import { visenzeQuerry, visenzeSearchQuerry } from './visual_search_queries';

// Without this reset, the country of one test would leak into the next.
afterEach(() => void (currentPlace.globalIpCountryCode = 'IN'));

test('a search by photo covers the whole photo or a part of it', () => {
  expect(visenzeSearchQuerry()).not.toHaveProperty('box');
  expect(visenzeSearchQuerry('1,2,3,4')).toMatchObject({ box: '1,2,3,4', placement_id: '2389' });
  // Counts the attributes after splitting the joined text; adding or removing one means changing
  // this number.
  expect(visenzeSearchQuerry().attrs_to_get!.split(',')).toHaveLength(22);
  currentPlace.globalIpCountryCode = 'US';
  expect(visenzeSearchQuerry().filters).toBe('forUSA:1');
});

test('products that go with the one on the page are sold where the shopper is', () => {
  currentPlace.globalIpCountryCode = 'USA';
  expect(visenzeQuerry('2383').filters).toBe('forUSA:1');
});
