import { describe, expect, it } from 'vitest';
import {
  any,
  int,
  list,
  num,
  object,
  orElse,
  own,
  record,
  required,
  text,
  texts,
} from './json_record';

const Currency = record({ code: text('code'), rate: num('rate') });
const Country = record({
  id: int('id'),
  name: required(text('name')),
  currency: object('currency', Currency),
  cities: list('cities', texts),
  phone: orElse(text('mobile_code'), '+91'),
  extra: any('extra'),
  error: own<string>(),
});

describe('record', () => {
  it('reads and writes the fields of its table', () => {
    const json = {
      id: 99,
      name: 'India',
      currency: { code: 'INR', rate: 1 },
      cities: ['Delhi'],
      mobile_code: '+91',
      extra: { any: [1, 'thing'] },
    };
    const country = Country.fromJson({ ...json, unknown: true });
    expect(country).toEqual({
      id: 99,
      name: 'India',
      currency: { code: 'INR', rate: 1 },
      cities: ['Delhi'],
      phone: '+91',
      extra: { any: [1, 'thing'] },
    });
    expect(Country.toJson(country)).toEqual(json);
  });

  it('leaves absent and null keys empty, and writes them as null', () => {
    const country = Country.fromJson({ id: null, name: 'India' });
    expect(country).toEqual({ name: 'India', phone: '+91' });
    expect(Country.toJson(country)).toMatchObject({ id: null, currency: null, cities: null });
  });

  it.each([
    ['a text for a number', { name: 'India', id: '99' }],
    ['a fraction for a whole number', { name: 'India', id: 9.5 }],
    ['a number for a text', { name: 5 }],
    ['a list for an object', { name: 'India', currency: [] }],
    ['an element of another kind', { name: 'India', cities: ['Delhi', 5] }],
    ['a fault further down', { name: 'India', currency: { rate: '1' } }],
    ['a required key that is missing', { id: 99 }],
    ['no object at all', 'India'],
  ])('refuses %s', (_, json) => {
    expect(() => Country.fromJson(json)).toThrow();
  });
});
