/*
 * Checks the feedback controller against a fake backend: first the phone rules one by one, then a
 * whole run from an incomplete form to a refusal by the shop. Each test makes its own controller
 * after the shopper is signed in, because the controller copies her details when it is
 * constructed.
 */
import { beforeEach, expect, test } from 'vitest';
import { currentPlace } from '@/shop/shopper/current_place';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { testBackend } from '@/test_backend';
import { FeedbackController } from './feedback_controller';

const { sent, answer, toast } = testBackend();

beforeEach(() => {
  // The cases that set no country expect the +91 rule, so the shopper starts with rupees.
  currentPlace.globalCurrencyCode = 'INR';
  currentShopper.signedIn({
    customer_id: '41',
    firstname: 'Asha',
    email: 'a@b.co',
    mobile: 'null',
  });
});

const usa = { id: 223, mobileCode: '+1' };

// The same eleven digits fail without a chosen country and pass with the +1 one. The number with
// "+91" has 13 characters, within 10 to 15, so only the check for a code can reject it.
test.each([
  ['', undefined, 'Phone number cant be empty'],
  ['984501223', undefined, 'Phone number should be between 10 to 15 digit'],
  ['9845012233', undefined, undefined],
  ['98450122331', undefined, 'For +91 Phone number should be of 10 digit'],
  ['98450122331', usa, undefined],
  ['+919845012233', usa, 'Enter the number without its country code'],
  ['9845012233123456', usa, 'Phone number should be between 10 to 15 digit'],
])('the phone number "%s" with the country %o: %s', (number, country, problem) => {
  const feedback = new FeedbackController();
  if (country) feedback.setCountry(country);
  expect(feedback.validatePhone(number)).toBe(problem);
});

test('the feedback is only sent once every question is answered', async () => {
  // This answer outlasts the first attempt, which must not reach the backend, and serves the
  // second.
  answer(200, { message: 'success', data: {} });
  const feedback = new FeedbackController();
  // Her stored mobile is the text "null", which must not appear in the field.
  expect(feedback.phoneController.value).toBe('');
  feedback.phoneController.value = '9845012233';
  feedback.choose('lookingFor', 'S');
  feedback.choose('purchase', 'N');
  feedback.choose('experience', '4');
  feedback.choose('helpful', 'NA');
  expect(await feedback.getFeedbackForm()).toBe(false);
  expect(await toast()).toBe('Please input mandatory fields');
  expect(sent).not.toHaveBeenCalled();

  feedback.choose('hearAbout', 'Blog');
  expect(await feedback.getFeedbackForm()).toBe(true);
  expect(JSON.parse(String(sent.mock.calls[0]![1]?.body))).toEqual({
    looking_for: 'S',
    purchase: 'N',
    rate: 4,
    customer_care: 'NA',
    hear_from: 'Blog',
    suggestion: '',
    name: 'Asha',
    email: 'a@b.co',
    phone_no: '9845012233',
  });
  // A refusal gives false instead of throwing, and the shop's own text becomes the toast.
  answer(400, '"Closed"');
  expect(await feedback.getFeedbackForm()).toBe(false);
  expect(await toast()).toBe('Closed');
});
