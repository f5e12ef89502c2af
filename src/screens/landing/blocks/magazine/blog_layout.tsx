/*
 * Draws a block's entries as a strip of article cards under the block title. The title does more
 * than label the block: it switches on the note and the tighter spacing, and it goes down to the
 * cards as the label of their taps. BlogLayout passes the block's place through to each card, and
 * EntryTarget receives it together with the article and the tap details.
 */
import type { CardLayout } from '@/shop/landing/landing_model';
import { CustomImage } from '@/screens/frame/custom_image';
import { Icon } from '@/core/widgets/icon';
import { listingImages } from '@/images/listing';
import type { Place } from '../../open_block';
import { AllButtonSection } from '../all_button_section';
import { BannerTitle, Block, type BlockProps } from '../block';
import { EntryTarget } from '../entry_target';
import { Strip } from '../strip';
import styles from './blog_layout.module.css';

/**
 * With the ratio 213 / 119 as width over height, the pictures come out 148.75 high.
 */
const CARD_WIDTH = 266.25;

/** Articles side by side. */
export function BlogLayout({ card, ...place }: BlockProps) {
  // An exact match on the title, so a different case or an extra space gives the plain look
  // without the note.
  const isOurBlog = card.title === 'Our Blog';
  return (
    <Block space={14}>
      <div className={styles.blog} data-ours={isOurBlog}>
        <BannerTitle title={card.title} bottomSpace={isOurBlog ? 8 : 16} />
        {isOurBlog && (
          <p className={styles.note}>
            A curated set of blog articles from
            <br />
            Vemra’s in-house experts
          </p>
        )}
        <Strip className={styles.strip}>
          {card.list?.map((article, index) => (
            <BlogCard key={index} {...place} article={article} index={index} block={card.title} />
          ))}
        </Strip>
      </div>
      <AllButtonSection {...place} card={card} />
    </Block>
  );
}

interface BlogCardProps extends Place {
  article: CardLayout;
  index: number;
  /** The title of the block. */
  block?: string;
}

function BlogCard({ article, index, block = 'NA', ...place }: BlogCardProps) {
  // The action line is left out for undefined alone; an empty action_text still draws the arrow.
  const { image, section_heading, section_sub_heading, action_text, url } = article;
  // Missing texts are sent as 'NA'. The index counts from 0 and is reported from 1, so the second
  // card arrives as column 2.
  const tap = {
    column: index,
    label: block,
    section: section_sub_heading ?? 'NA',
    link: url ?? 'NA',
  };
  return (
    <EntryTarget {...place} item={article} tap={tap} className={styles.card}>
      <CustomImage url={image} width={CARD_WIDTH} ratio={213 / 119} />
      <span className={styles.heading}>{section_heading}</span>
      <span className={styles.text}>{section_sub_heading}</span>
      {action_text !== undefined && (
        <span className={styles.action}>
          {action_text}
          <Icon src={listingImages.pointingArrowRight} height={14} />
        </span>
      )}
    </EntryTarget>
  );
}
