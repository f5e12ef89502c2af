/*
 * Shows a list of pictures in a pager, with arrows and dots on top and an enlarged view on tap.
 * The pager owns the current page: the arrows read its value here and move it with `slideTo`,
 * while the dots get the notifier itself.
 */
import { usePageContext } from '@/core/navigation/page_context';
import { useValue } from '@/core/state/use_model';
import { Chevron } from '@/core/widgets/chevron';
import { CustomImage, screenWidth } from '@/screens/frame/custom_image';
import { PageIndicator } from '@/core/scrolling/page_indicator';
import { Pager, usePager } from '@/core/scrolling/pager';
import { LYING, openZoom, UPRIGHT } from '../gallery/open_zoom_image';
import styles from './size_guide_image_slider.module.css';

interface SizeGuideImageSliderProps {
  images: readonly string[];
  /**
   * Below 1 the pictures are enlarged in the upright shape, from 1 on in the lying one. Left out,
   * it counts as 1.
   */
  ratio?: number;
  /** False where the text before the pictures already explains them. */
  isTitled?: boolean;
}

/** Pictures that show how to measure. A tap enlarges one. */
export function SizeGuideImageSlider(props: SizeGuideImageSliderProps) {
  const { images, ratio = 1, isTitled = true } = props;
  const context = usePageContext();
  const pager = usePager();
  const current = useValue(pager.currentPage);
  // This has to stay below the hooks: React needs the same hooks in the same order on each render,
  // also when an empty list is filled later.
  if (images.length === 0) return null;
  const shape = ratio < 1 ? UPRIGHT : LYING;
  // The pager's view is read at the tap and not while drawing, because a ref is filled only once
  // its element is mounted.
  const zoom = (index: number) => void openZoom(context, images, index, pager.view.current!, shape);
  // Each arrow is left out where it would lead past an end. Of three pictures, page 0 has only the
  // next arrow, page 1 has both and page 2 only the previous one; a single picture has neither.
  const arrows = (
    <>
      {current > 0 && (
        <button
          type="button"
          className={styles.back}
          aria-label="Previous picture"
          onClick={() => pager.slideTo(current - 1)}
        >
          <Chevron />
        </button>
      )}
      {current < images.length - 1 && (
        <button
          type="button"
          className={styles.on}
          aria-label="Next picture"
          onClick={() => pager.slideTo(current + 1)}
        >
          <Chevron />
        </button>
      )}
    </>
  );
  return (
    <section className={styles.slider}>
      {isTitled && <h2>How to measure yourself</h2>}
      <div className={styles.pictures}>
        <Pager pager={pager} over={arrows}>
          {images.map((url, index) => (
            <button
              key={index}
              type="button"
              aria-label={`Picture ${index + 1}`}
              data-picture={url}
              onClick={() => zoom(index)}
            >
              <CustomImage url={url} width={screenWidth() - 32} ratio={ratio} fit="contain" />
            </button>
          ))}
        </Pager>
        {images.length > 1 && (
          <span className={styles.dots}>
            <PageIndicator
              currentPage={pager.currentPage}
              totalPages={images.length}
              selectedColor="var(--accent)"
              dotSize={6}
              dotSpacing={12}
            />
          </span>
        )}
      </div>
    </section>
  );
}
