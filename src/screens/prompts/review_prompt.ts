/*
 * Decides whether it is time to ask for a review, from two flags and a time kept in the
 * preferences. A timer starts the check, which loads the questions only if they are to be asked.
 * Answering clears the order flag, so a later order has to set it again before the next question.
 */
import { prefs } from '@/core/state/preferences';
import { localTimeText, minutesSince } from '@/core/utils/local_time';
import { storedKeys } from '@/shop/shopper/stored_keys';

/**
 * In minutes, to match `minutesSince`: 43,200. An answer 29 days old (41,760) is too recent; one
 * of exactly 30 days is not.
 */
const ASK_AGAIN_AFTER = 30 * 24 * 60;

const answeredAt = storedKeys.ratingAnsweredAt;
const orderSeen = storedKeys.orderSeen;
const answered = storedKeys.ratingAnswered;

let pending: ReturnType<typeof setTimeout> | undefined;

/**
 * Plans to ask for a review after this time. Checks that were planned before still run; only the
 * latest one can be cancelled.
 */
export function showReviewPopup(seconds: number): void {
  pending = setTimeout(() => void reviewCheck(), seconds * 1000);
}

export function cancelReviewPopup(): void {
  clearTimeout(pending);
  pending = undefined;
}

export function setOrderPageVisited({ setFlag = true }: { setFlag?: boolean } = {}): void {
  prefs().set(orderSeen, setFlag);
}

export function isOrderPageVisited(): boolean {
  return prefs().getBool(orderSeen) ?? false;
}

export function setThankYouVisited({ setFlag = true }: { setFlag?: boolean } = {}): void {
  prefs().set(answered, setFlag);
}

function isThankYouVisited(): boolean {
  return prefs().getBool(answered) ?? false;
}

export function removeThankYouVisit(): void {
  prefs().remove(answered);
}

export function storeReviewAnswer(): void {
  setThankYouVisited();
  setOrderPageVisited({ setFlag: false });
  prefs().set(answeredAt, localTimeText());
}

async function reviewCheck(): Promise<void> {
  if (!isOrderPageVisited()) {
    setOrderPageVisited({ setFlag: false });
    return;
  }
  const minutes = minutesSince(prefs().getString(answeredAt) ?? '');
  const recently = minutes < ASK_AGAIN_AFTER || isThankYouVisited();
  // An age of NaN means that no time of an answer could be read; the question is then asked even
  // if the answered flag is set.
  if (!Number.isNaN(minutes) && recently) return;
  const { askForReview } = await import('./review_questions');
  askForReview();
}
