/*
 * Shows an empty section until the block is near the screen, then replaces it with the part that
 * loads the reviews. While the load runs a loader stands in; afterwards the reviews appear in a
 * pager with arrows. VIEW ALL passes the loaded reviews on to the list page, which then need not
 * fetch them again.
 */
import { useRef } from 'react';
import type { TrustReviewItem } from '@/shop/landing/trust_review';
import { usePageContext } from '@/core/navigation/page_context';
import { TrustPilotListPage } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { DataState } from '@/core/state/data_state';
import { useModel, useOwnModel, useValue } from '@/core/state/use_model';
import { usePageLife } from '@/core/state/use_page_life';
import { track } from '@/shop/tracking/track';
import { Loader } from '@/core/widgets/loader';
import { useNear } from '@/core/scrolling/use_on_screen';
import { Pager, usePager } from '@/core/scrolling/pager';
import { ReviewWidget } from './review_widget';
import { reviewsLoad } from './reviews_load';
import styles from './trustpilot_review.module.css';

interface ReviewBlockProps {
  /** The block's row on its page, from 0. */
  rowNumber: number;
  title?: string;
  tapsDisabled?: boolean;
}

/** Reviews of the shop, one at a time. They are loaded when the block comes near the screen. */
export function TrustpilotReviewWidget(props: ReviewBlockProps) {
  const block = useRef<HTMLElement>(null);
  const isNear = useNear(block);
  // The load belongs to `ReviewBlock`, so nothing is fetched before this component is drawn.
  if (isNear) return <ReviewBlock {...props} />;
  // The placeholder carries the ref, since `useNear` needs an element to watch.
  return <section ref={block} className={styles.block} data-waiting />;
}

function ReviewBlock({
  rowNumber,
  title = 'REVIEWS AND RATINGS',
  tapsDisabled = false,
}: ReviewBlockProps) {
  const context = usePageContext();
  const load = useModel(useOwnModel(reviewsLoad));
  usePageLife(() => void load.load());
  // Before the load has started there is no answer either; without the second check the block
  // could be drawn without reviews.
  if (load.isWaiting || load.state === DataState.uninitialized) {
    return (
      <section className={styles.block} data-waiting>
        <Loader />
      </section>
    );
  }
  const { reviews } = load.answer ?? {};
  // Only a list known to be empty hides the block. If the answer has no list, the header stays,
  // and VIEW ALL opens the page without reviews, which makes that page load them itself.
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

/**
 * The pager is created here because the pages and the arrows share it: the arrows read its current
 * page and tell it where to slide. The index of a review goes along as its column, from 0.
 */
function Reviews({ reviews, rowNumber, tapsDisabled }: ReviewsProps) {
  const pager = usePager();
  const arrows = <Arrows pager={pager} total={reviews.length} />;
  return (
    <Pager pager={pager} className={styles.pages} over={arrows}>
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
  );
}

/**
 * A single review needs no arrows. Disabling them at both ends keeps the target in range: with 3
 * reviews, `current` runs from 0 to 2, and `slideTo` is never asked for -1 or 3.
 */
function Arrows({ pager, total }: { pager: ReturnType<typeof usePager>; total: number }) {
  // Read before the early return, because hooks must run in the same order on each render.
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

/**
 * Hidden from screen readers, as the button around it has its own label.
 */
function Chevron({ path }: { path: string }) {
  return (
    <svg viewBox="0 0 24 24" width={24} height={24} aria-hidden>
      <path d={path} />
    </svg>
  );
}
