/*
 * Reads and writes the reviews that shoppers have left, with their stars as a number. `fromJson`
 * takes both a new answer and the stored text of an earlier one.
 */
import { parseDecimal } from '@/shop/country/prices';
import {
  int,
  list,
  object,
  own,
  record,
  text,
  textForm,
  type Field,
  type Of,
} from '@/core/utils/json_record';

const stars: Field<number> = {
  key: 'stars',
  // The stars may come as a text or a number: "4.5" becomes 4.5. Missing stars are read as 0.
  read: (value) => parseDecimal(textForm(value ?? 0)),
  write: (value) => value,
};

/** Leaves the key out when there is no value. */
const whenPresent = <T>(field: Field<T | undefined>): Field<T | undefined> => ({
  ...field,
  // Only writing changes; the key and the reading are those of the wrapped field. Null is not
  // undefined and still goes to the field's own `write`.
  write: (value) => (value === undefined ? undefined : field.write(value)),
});

/** Who wrote a review. */
const TrustReviewConsumer = record({
  id: text('id'),
  displayName: text('displayName'),
  displayLocation: text('displayLocation'),
  numberOfReviews: int('numberOfReviews'),
});
type TrustReviewConsumer = Of<typeof TrustReviewConsumer>;

export const TrustReviewItem = record({
  stars,
  title: text('title'),
  text: text('text'),
  language: text('language'),
  createdAt: text('createdAt'),
  experiencedAt: text('experiencedAt'),
  id: text('id'),
  consumer: whenPresent(object('consumer', TrustReviewConsumer)),
});
export type TrustReviewItem = Of<typeof TrustReviewItem>;

/** What shoppers say about the shop. */
export const TrustReview = record({
  reviews: whenPresent(list('reviews', TrustReviewItem)),
  error: own<string>(),
});
export type TrustReview = Of<typeof TrustReview>;
