import type { TrustReviewItem } from '@/shop/landing/trust_review';
import { track } from '@/shop/tracking/track';
import { launchURLSafariChrome } from '@/shop/links/links';
import { deployment } from '@/platform/deployment';
import { TapTarget } from '../block';
import styles from './review_widget.module.css';
import { TrustPilotRatingWidget } from './trustpilot_rating';

/** Made with the first review: it loads the tables of its languages, and home waits for this file. */
let dates: Intl.DateTimeFormat | undefined;

function dateText(written = ''): string {
  const date = new Date(written);
  if (Number.isNaN(date.getTime())) return '';
  dates ??= new Intl.DateTimeFormat('en-US', { dateStyle: 'long' });
  return dates.format(date);
}

/** The position of a review in its block, counted from 0. */
interface InBlock {
  row: number;
  column: number;
}

interface ReviewProps {
  review: TrustReviewItem;
  /** Left out on the page with all reviews. */
  place?: InBlock;
  tapsDisabled: boolean;
}

/** One review. A tap opens it on the site of the review service. */
export function ReviewWidget({ review, place, tapsDisabled }: ReviewProps) {
  if (tapsDisabled) {
    return (
      <div className={styles.review}>
        <Words review={review} />
      </div>
    );
  }
  return (
    <TapTarget className={styles.review} onTap={() => openReview(review, place)}>
      <Words review={review} />
    </TapTarget>
  );
}

function Words({
  review: { stars, title, text, consumer, createdAt },
}: Pick<ReviewProps, 'review'>) {
  return (
    <>
      <TrustPilotRatingWidget rating={stars} />
      <span className={styles.title}>{title}</span>
      <span className={styles.text}>{text}</span>
      <span className={styles.name}>{consumer?.displayName}</span>
      <span className={styles.date}>{dateText(createdAt)}</span>
    </>
  );
}

function openReview({ id = '' }: TrustReviewItem, place: InBlock | undefined): void {
  const address = `${deployment.reviewsSiteOrigin}/reviews/${encodeURIComponent(id)}`;
  void launchURLSafariChrome(address);
  const category = place ? 'Landing Page' : 'Reviews Page';
  const details = place && {
    row_number: place.row + 1,
    column_number: place.column + 1,
    section_name: 'Reviews and Ratings',
  };
  track('Reviews Clicked', category, address, details);
}
