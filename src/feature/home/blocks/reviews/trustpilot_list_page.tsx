import type { TrustReviewItem } from '@/core/models/trust_review';
import { NewAppBar } from '@/core/navigation/app_bar';
import { FAILURE_TEXT } from '@/core/networking/failure_texts';
import { ErrorPage } from '@/core/widgets/full_page/error_page';
import { Loader } from '@/core/widgets/loader';
import { ReviewWidget } from './review_widget';
import { useReviews, type TrustPilotReviewController } from './trustpilot_controller';
import styles from './trustpilot_list_page.module.css';

interface ReviewListProps {
  /** Those of the block that opened the page; without them, it fetches its own. */
  reviews?: TrustReviewItem[];
  tapsDisabled?: boolean;
}

/** All that shoppers say about the shop. */
export default function TrustPilotListPage({ reviews, tapsDisabled = false }: ReviewListProps) {
  const controller = useReviews(reviews);
  return (
    <>
      <NewAppBar title="CUSTOMER REVIEWS" showWhatsapp={false} />
      <main className={styles.page}>
        <Reviews controller={controller} tapsDisabled={tapsDisabled} />
      </main>
    </>
  );
}

interface ReviewsProps {
  controller: TrustPilotReviewController;
  tapsDisabled: boolean;
}

function Reviews({ controller, tapsDisabled }: ReviewsProps) {
  const { trustReview, isLoading } = controller;
  if (!trustReview || isLoading) {
    return (
      <div className={styles.waiting}>
        <Loader />
      </div>
    );
  }
  if (!trustReview.reviews) {
    return (
      <div className={styles.waiting}>
        <ErrorPage message={FAILURE_TEXT} onRetry={() => void controller.fetchReviewsList()} />
      </div>
    );
  }
  return trustReview.reviews.map((review, index) => (
    <article key={review.id ?? index} className={styles.review}>
      <ReviewWidget review={review} tapsDisabled={tapsDisabled} />
    </article>
  ));
}
