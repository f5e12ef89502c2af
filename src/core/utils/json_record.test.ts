import { describe, expect, it } from 'vitest';
import {
  any,
  bool,
  int,
  list,
  num,
  object,
  orElse,
  orFail,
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
  area: orFail(num('area')),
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
      area: 3.3,
    };
    const country = Country.fromJson({ ...json, unknown: true });
    expect(country).toEqual({
      id: 99,
      name: 'India',
      currency: { code: 'INR', rate: 1 },
      cities: ['Delhi'],
      phone: '+91',
      extra: { any: [1, 'thing'] },
      area: 3.3,
    });
    expect(Country.toJson(country)).toEqual(json);
  });

  it('leaves absent and null keys empty, and writes them as null', () => {
    const country = Country.fromJson({ id: null, name: 'India' });
    expect(country).toEqual({ name: 'India', phone: '+91' });
    expect(Country.toJson(country)).toMatchObject({ id: null, currency: null, cities: null });
  });

  it.each([
    ['numbers as texts', { id: '99', currency: { rate: '1,083.5' } }, [99, { rate: 1083.5 }]],
    ['a number as text', { name: 5 }, [undefined, undefined, undefined, '5']],
    ['odd values', { id: 9.5, currency: [], cities: {} }, []],
    ['an odd value further down', { currency: { code: {}, rate: 2 } }, [undefined, { rate: 2 }]],
    ['an odd element', { cities: [{}, 'Delhi'] }, [undefined, undefined, ['Delhi']]],
    ['a list without any readable element', { cities: [{}] }, []],
  ])('reads what it can of %s', (_, json, [id, currency, cities, name = 'India']) => {
    const read = Country.fromJson({ name: 'India', ...json });
    expect(read).toEqual({ id, currency, cities, name, phone: '+91' });
  });

  it.each([
    ['a yes', [true, 1, '1', 'true'], true],
    ['a no', [false, 0, '0', 'false'], false],
    ['an odd flag', ['', 'sold', 2], undefined],
  ])('reads %s, however the shop writes it', (_, written, inStock) => {
    const Piece = record({ inStock: bool('in_stock') });
    for (const flag of written) expect(Piece.fromJson({ in_stock: flag }).inStock).toBe(inStock);
  });

  it.each([
    ['without a required key', { id: 99 }],
    ['with an odd value in a field that may only be absent', { name: 'India', area: 'large' }],
    ['that is no object', 'India'],
  ])('refuses a record %s', (_, json) => {
    expect(() => Country.fromJson(json)).toThrow();
  });
});
