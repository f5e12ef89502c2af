/*
 * Draws a titled grid of styles, with the number of entries in the header. A style has two tap
 * targets that share one link but differ in what they pass on: the picture goes through openBlock
 * with the place and the tap details, the button through openLink with the link alone.
 */
import type { SoacialData, SocialLayoutList } from '@/shop/landing/landing_model';
import { usePageContext } from '@/core/navigation/page_context';
import { CustomImage, screenWidth } from '@/screens/frame/custom_image';
import { openBlock, openLink, type Place } from '../../open_block';
import { TapTarget } from '../block';
import styles from './social_plp_layout.module.css';

interface SocialProps extends Place {
  data?: SoacialData;
}

/** Styles that shoppers wore, two in a row. */
export function SocialPLpLyout({ data, ...place }: SocialProps) {
  // Without data the section is still drawn, with no title, a count of 0 and an empty grid.
  const entries = data?.list ?? [];
  return (
    <section className={styles.layout}>
      <h2 className={styles.header}>
        {data?.title} | Showing {entries.length} Styles
      </h2>
      <div className={styles.grid}>
        {entries.map((entry, index) => (
          <Style key={index} {...place} entry={entry} index={index} section={data?.title ?? ''} />
        ))}
      </div>
    </section>
  );
}

interface StyleProps extends Place {
  entry: SocialLayoutList;
  index: number;
  section: string;
}

function Style({ entry, index, section, ...place }: StyleProps) {
  const context = usePageContext();
  // The default wording applies when button_text is undefined; an empty string is kept and gives a
  // button without words.
  const { image, title, banner_text, button_text = 'SHOP NOW', tags, url } = entry;
  // The entry calls this field tags, but the link functions expect it as url_tag.
  const link = { url_tag: tags, url, title };
  const about = { column: index, label: title ?? '', section, link: url ?? '' };
  return (
    <article className={styles.style}>
      <TapTarget onTap={() => openBlock(context, place, link, about)}>
        <CustomImage
          url={image}
          width={screenWidth(1 / 2)}
          ratio={0.7990867579908676}
          alt={title}
        />
      </TapTarget>
      <h3 className={styles.title}>{title}</h3>
      <p className={styles.text}>{banner_text}</p>
      <button type="button" className={styles.button} onClick={() => openLink(context, link)}>
        {button_text}
      </button>
    </article>
  );
}
