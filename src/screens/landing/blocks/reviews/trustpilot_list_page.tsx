/*
 * Lists the shop's reviews inside a page frame. Reviews handed over by the opener are drawn at
 * once; otherwise a load of the page's own supplies them through `ScreenBody`. Both ways end in
 * the same list, which turns into an error page when it is empty.
 */
import type { ReactNode } from 'react';
import type { TrustReviewItem } from '@/shop/landing/trust_review';
import { ErrorPage } from '@/screens/frame/error_page';
import { PageFrame } from '@/screens/frame/page_frame';
import { useOwnModel } from '@/core/state/use_model';
import { ScreenBody } from '@/screens/frame/screen_body';
import { ReviewWidget } from './review_widget';
import { reviewsLoad } from './reviews_load';
import styles from './trustpilot_list_page.module.css';

interface ReviewListProps {
  /** The reviews that the opening block has already loaded. If left out, the page loads them. */
  reviews?: TrustReviewItem[];
  tapsDisabled?: boolean;
}

/** The page with all reviews of the shop. */
export default function TrustPilotListPage({ reviews, tapsDisabled = false }: ReviewListProps) {
  // Called directly or passed as the child of `FetchedReviews`, so `tapsDisabled` applies either
  // way.
  const list = (shown: TrustReviewItem[]) => (
    <Reviews reviews={shown} tapsDisabled={tapsDisabled} />
  );
  return (
    <PageFrame title="CUSTOMER REVIEWS" showWhatsapp={false}>
      {reviews ? list(reviews) : <FetchedReviews>{list}</FetchedReviews>}
    </PageFrame>
  );
}

/**
 * A component of its own, so that the load is created only when no reviews were given.
 */
function FetchedReviews({ children }: { children: (reviews: TrustReviewItem[]) => ReactNode }) {
  const load = useOwnModel(reviewsLoad);
  // An answer without reviews is treated as an empty list.
  return <ScreenBody load={load}>{({ reviews = [] }) => children(reviews)}</ScreenBody>;
}

function Reviews({ reviews, tapsDisabled }: Required<ReviewListProps>) {
  if (reviews.length === 0) return <ErrorPage state="missing" message="No Reviews Found" />;
  return (
    <main className={styles.page}>
      {reviews.map((review, index) => (
        <article key={review.id ?? index} className={styles.review}>
          <ReviewWidget review={review} tapsDisabled={tapsDisabled} />
        </article>
      ))}
    </main>
  );
}
