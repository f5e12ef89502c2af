/*
 * Draws the entries of a block as stories in a pager, with a row of dots below. The pager made in
 * MagzineWidget links the two: swiping changes its current page, and the indicator gets that same
 * value to mark a dot. The header is a fixed text, so a title on the card has no effect. A story
 * is opened by its button and not by a tap on the picture or words.
 */
import type { CardLayout } from '@/shop/landing/landing_model';
import { usePageContext } from '@/core/navigation/page_context';
import { CustomImage } from '@/screens/frame/custom_image';
import { PageIndicator } from '@/core/scrolling/page_indicator';
import { openBlock, type Place } from '../../open_block';
import { Block, type BlockProps } from '../block';
import { Pager, usePager } from '@/core/scrolling/pager';
import styles from './magzine_widget.module.css';

/**
 * At the ratio 35 / 46 this width gives a picture 184 high.
 */
const PICTURE_WIDTH = 140;

/** Stories of the magazine, one at a time. */
export function MagzineWidget({ card: { list = [] }, ...place }: BlockProps) {
  const pager = usePager();
  return (
    <Block>
      <div className={styles.ground}>
        <h2 className={styles.header}>Magazine</h2>
        <Pager pager={pager} className={styles.stories}>
          {list.map((story, index) => (
            <Story key={index} {...place} story={story} index={index} />
          ))}
        </Pager>
        <div className={styles.dots}>
          <PageIndicator
            currentPage={pager.currentPage}
            totalPages={list.length}
            selectedColor="var(--accent)"
            color="var(--divider)"
            borderColor="transparent"
            dotSize={8}
          />
        </div>
      </div>
    </Block>
  );
}

function Story({ story, index, ...place }: Place & { story: CardLayout; index: number }) {
  const context = usePageContext();
  const { image, title, description, url, url_tag } = story;
  // The link keeps a missing title or url as undefined, while the details for tracking turn them
  // into empty strings. Index 0 is the first story, and place adds the position of the block.
  const open = () =>
    openBlock(
      context,
      place,
      { url_tag, url, title },
      { column: index, label: 'Magazine', section: title ?? '', link: url ?? '' },
    );
  return (
    <article className={styles.story}>
      <div className={styles.picture}>
        <CustomImage url={image} width={PICTURE_WIDTH} ratio={35 / 46} />
      </div>
      <div className={styles.words}>
        <h3 className={styles.title}>{title}</h3>
        <p className={styles.description}>{description}</p>
        <button type="button" className={styles.more} onClick={open}>
          READ MORE
        </button>
      </div>
    </article>
  );
}
