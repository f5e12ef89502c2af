import { list, orFail, own, record, text, type Of } from '@/core/utils/json_record';

export const QandA = record({ question: text('question'), answer: text('answer') });
export type QandA = Of<typeof QandA>;

/** One topic on which shoppers need help. */
const FaqData = record({
  /** The title of the topic. */
  activity: text('activity'),
  qA: list('q_a', QandA),
});
type FaqData = Of<typeof FaqData>;

/** What shoppers ask about their orders. */
export const FaqModel = record({
  data: orFail(list('data', FaqData)),
  error: own<string>(),
});
export type FaqModel = Of<typeof FaqModel>;
