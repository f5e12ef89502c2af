import { useRef } from 'react';
import type { TrustReviewItem } from '@/core/models/trust_review';
import { usePageContext } from '@/core/navigation/navigator/page_context';
import { TrustPilotListPage } from '@/core/navigation/pages';
import { routePushTo } from '@/core/navigation/router';
import { useValue } from '@/core/state/use_model';
import { track } from '@/core/tracking/track';
import { Loader } from '@/core/widgets/loader';
import { useNear } from '@/core/widgets/use_on_screen';
import { Pager, usePager } from '@/core/widgets/pager';
import { ReviewWidget } from './review_widget';
import { useReviews } from './trustpilot_controller';
import styles from './trustpilot_review.module.css';

interface ReviewBlockProps {
  /** The block's row on its page, from 0. */
  rowNumber: number;
  title?: string;
  tapsDisabled?: boolean;
}

/** What shoppers say about the shop, one at a time. Asked for when the block comes near. */
export function TrustpilotReviewWidget(props: ReviewBlockProps) {
  const block = useRef<HTMLElement>(null);
  const isNear = useNear(block);
  if (isNear) return <ReviewBlock {...props} />;
  return <section ref={block} className={styles.block} data-waiting />;
}

function ReviewBlock({
  rowNumber,
  title = 'REVIEWS AND RATINGS',
  tapsDisabled = false,
}: ReviewBlockProps) {
  const context = usePageContext();
  const { trustReview, isLoading } = useReviews();
  if (!trustReview || isLoading) {
    return (
      <section className={styles.block} data-waiting>
        <Loader />
      </section>
    );
  }
  const { reviews } = trustReview;
  if (reviews?.length === 0) return null;

  const viewAll = () => {
    track('View All Clicked', 'Landing Page', 'Reviews');
    void routePushTo(context, TrustPilotListPage({ reviews, tapsDisabled }));
  };
  return (
    <section className={styles.block}>
      <header className={styles.header}>
        <h2>{title}</h2>
        <button type="button" onClick={viewAll}>
          VIEW ALL
        </button>
      </header>
      <Reviews reviews={reviews ?? []} rowNumber={rowNumber} tapsDisabled={tapsDisabled} />
    </section>
  );
}

interface ReviewsProps {
  reviews: TrustReviewItem[];
  rowNumber: number;
  tapsDisabled: boolean;
}

function Reviews({ reviews, rowNumber, tapsDisabled }: ReviewsProps) {
  const pager = usePager();
  return (
    <div className={styles.slider}>
      <Pager pager={pager} className={styles.pages}>
        {reviews.map((review, index) => (
          <div key={review.id ?? index} className={styles.page}>
            <ReviewWidget
              review={review}
              place={{ row: rowNumber, column: index }}
              tapsDisabled={tapsDisabled}
            />
          </div>
        ))}
      </Pager>
      <Arrows pager={pager} total={reviews.length} />
    </div>
  );
}

function Arrows({ pager, total }: { pager: ReturnType<typeof usePager>; total: number }) {
  const current = useValue(pager.currentPage);
  if (total < 2) return null;
  return (
    <div className={styles.arrows}>
      <button
        type="button"
        aria-label="Previous review"
        disabled={current === 0}
        onClick={() => pager.slideTo(current - 1)}
      >
        <Chevron path="M14 7l-5 5 5 5" />
      </button>
      <button
        type="button"
        aria-label="Next review"
        disabled={current === total - 1}
        onClick={() => pager.slideTo(current + 1)}
      >
        <Chevron path="M10 7l5 5-5 5" />
      </button>
    </div>
  );
}

function Chevron({ path }: { path: string }) {
  return (
    <svg viewBox="0 0 24 24" width={24} height={24} aria-hidden>
      <path d={path} />
    </svg>
  );
}
