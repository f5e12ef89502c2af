/*
 * Asks whether the shopper enjoys the app and, after a yes, whether she will rate it in the store.
 * Both questions use the same popup and differ in their texts and in what the two buttons do. The
 * first answer is stored for the check that plans these questions; the second is only tracked.
 */
import type { CSSProperties } from 'react';
import { NavigationService } from '@/core/navigation/navigation_service';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { locator } from '@/core/state/registry';
import { track } from '@/shop/tracking/track';
import { ProfileButton } from '@/core/widgets/buttons';
import { launchUrl } from '@/platform/browser';
import { deployment } from '@/platform/deployment';
import { DialogFrame } from '@/core/popups/dialog_frame';
import { removeThankYouVisit, storeReviewAnswer } from './review_prompt';
import styles from './review_questions.module.css';

const CATEGORY = 'In App Reviews-Ratings';

type Answer = (popup: PageContext) => void;

/**
 * The popup opened last, for either question, so a planned check can't open the first question
 * over the second.
 */
let question: PageContext | undefined;

/** Does nothing while the question is already open, because several planned checks may run. */
export function askForReview(): void {
  if (question?.mounted) return;
  // Cleared before asking and set again by an answer. If the popup goes away unanswered, the order
  // flag is still set and a later check can ask again.
  removeThankYouVisit();
  rateUsPop(
    'No',
    (popup) => enjoymentAnswered('No', popup),
    (popup) => {
      // This has to come first: it closes the first popup and stores the answer before the second
      // question opens and replaces `question`.
      enjoymentAnswered('Yes', popup);
      askForRating();
    },
    'Enjoying the Vemra app?',
    'Yes',
  );
}

function enjoymentAnswered(label: string, popup: PageContext): void {
  // Stored for a no as well as a yes, so either one holds back the next question for 30 days.
  storeReviewAnswer();
  track('Android Enjoying Vemra Pop', CATEGORY, label);
  popup.close();
}

function askForRating(): void {
  rateUsPop(
    'Not Now',
    (popup) => ratingAnswered('Not Now', popup),
    (popup) => {
      ratingAnswered('Ok, sure', popup);
      void launchUrl(`market://details?id=${applicationId()}`);
    },
    'Super! Could you take a minute to rate us?',
    'Ok, sure',
    { titleTextStyle: { fontSize: 18 } },
  );
}

function ratingAnswered(label: string, popup: PageContext): void {
  track('Android Rate Us Pop Up', CATEGORY, label);
  popup.close();
}

/**
 * Takes the `id` parameter from the web link to the store, so that the `market:` address names the
 * same app.
 */
const applicationId = () => new URL(deployment.storeLink).searchParams.get('id') ?? '';

function rateUsPop(
  negativeLabel: string,
  onNegative: Answer,
  onPositive: Answer,
  title: string,
  positiveLabel: string,
  { titleTextStyle }: { titleTextStyle?: CSSProperties } = {},
): void {
  const navigator = locator.find(NavigationService).navigatorKey.currentState;
  // Stays undefined if there is no navigator yet; then nothing is shown, and the next check may
  // try again.
  question = navigator?.showPopup(
    () => (
      <RateUs
        {...{ negativeLabel, onNegative, onPositive, title, positiveLabel, titleTextStyle }}
      />
    ),
    'rate us',
  );
}

interface RateUsProps {
  negativeLabel: string;
  onNegative: Answer;
  onPositive: Answer;
  title: string;
  positiveLabel: string;
  titleTextStyle?: CSSProperties;
}

function RateUs(props: RateUsProps) {
  const popup = usePageContext();
  return (
    <DialogFrame label={props.title} className={styles.box}>
      <h2 className={styles.title} style={props.titleTextStyle}>
        {props.title}
      </h2>
      <div className={styles.buttons}>
        <ProfileButton
          label={props.negativeLabel}
          kind="quiet"
          size="low"
          onTap={() => props.onNegative(popup)}
        />
        <ProfileButton
          label={props.positiveLabel}
          size="low"
          onTap={() => props.onPositive(popup)}
        />
      </div>
    </DialogFrame>
  );
}
