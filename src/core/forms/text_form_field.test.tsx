import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test } from 'vitest';
import { ValueNotifier } from '@/core/state/change_notifier';
import { VemraTextFormField } from './text_form_field';
import { problemOf, filtered, passwordRules, type KeyboardType } from './text_rules';
import { FormKey, VemraForm } from './vemra_form';

afterEach(cleanup);

const TEN = 'Mobile Number must be of 10 digits';
const SEVEN = 'Mobile Number must be of 7 to 15 digits';

test.each<[KeyboardType, string, number | undefined, string | undefined]>([
  ['phone', '987654321', 10, TEN],
  ['phone', '9876543210', 10, undefined],
  ['phone', '987654', 15, SEVEN],
  ['phone', '9876543210123456', undefined, SEVEN],
  ['phone', '+91 (0)98765-43210', undefined, undefined],
  ['phone', 'call me later', undefined, SEVEN],
  ['phone', '', 10, "Field can't be Empty"],
  ['number', '', undefined, "Field can't be Empty"],
  ['url', '', undefined, undefined],
  ['email', 'a@b', undefined, 'Enter Valid Email'],
  ['password', 'Abcdef1^', 16, 'Enter Valid Password'],
  ['password', 'Abcdefg1!', 16, undefined],
])(
  'the %s field with the text "%s" (at most %s characters) says: %s',
  (type, text, maxLength, problem) => {
    expect(problemOf(type, text, maxLength)).toBe(problem);
  },
);

test.each<[KeyboardType, string, string, string]>([
  ['phone', '९8-٧6x', '[0-9]', '9876'],
  ['name', 'Rita [a-z]!', '[a-z]', 'Rita !'],
])('a %s field given "%s" with the filter "%s" holds "%s"', (type, text, formatter, left) => {
  expect(filtered(type, text, { formatter })).toBe(left);
});

test('a pasted number loses its blanks before it is cut to its length', () => {
  const mobile = new ValueNotifier('');
  const filter = { formatter: '[0-9]', maxLength: 10 };
  render(
    <VemraTextFormField controller={mobile} keyboardType="phone" title="Mobile" {...filter} />,
  );
  const input = screen.getByLabelText<HTMLInputElement>('Mobile');
  expect(input.maxLength).toBe(-1);
  fireEvent.change(input, { target: { value: '98765 432101' } });
  expect(mobile.value).toBe('9876543210');
});

test('the checklist ticks the rules that the password meets', () => {
  expect(passwordRules('abc^', 16).map(([, isMet]) => isMet)).toEqual([
    false,
    false,
    true,
    true,
    false,
  ]);
  expect(passwordRules('').at(-1)).toEqual(['Min of 8 characters', false]);
});

test('a form shows what is wrong when it is sent, and a field while the shopper types', () => {
  const form = new FormKey();
  const mobile = new ValueNotifier('');
  const note = new ValueNotifier('');
  render(
    <VemraForm formKey={form}>
      <VemraTextFormField controller={mobile} keyboardType="phone" title="Mobile" />
      <VemraTextFormField controller={note} keyboardType="text" title="Note" optional />
    </VemraForm>,
  );
  expect(screen.queryByRole('alert')).toBeNull();
  const validate = () => {
    let valid = false;
    act(() => void (valid = form.validate()));
    return valid;
  };
  expect(validate()).toBe(false);
  const problem = screen.getByRole('alert');
  expect(problem.textContent).toBe("Field can't be Empty");
  expect(screen.getByLabelText('Mobile').getAttribute('aria-describedby')).toBe(problem.id);

  fireEvent.change(screen.getByLabelText('Mobile'), { target: { value: '12345' } });
  expect(screen.getByRole('alert').textContent).toBe(SEVEN);
  fireEvent.change(screen.getByLabelText('Mobile'), { target: { value: '1234567' } });
  expect([mobile.value, validate()]).toEqual(['1234567', true]);
  expect(screen.getByLabelText('Note (optional)')).toBeDefined();
});
