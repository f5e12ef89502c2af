import type { CardLayout } from '@/shop/landing/landing_model';
import { screenWidth, VemraCustomImage } from '@/screens/frame/custom_image';
import type { Place } from '../../open_block';
import { EntryTarget } from '../entry_target';
import styles from './sigle_block_under_data.module.css';

/** Width to height of the picture. */
const shapes = { square: 1, rectangle: 666 / 439, category: 500 / 447 };

interface SigleBlockUnderDataProps extends Place {
  /** Gives the picture, the heading and the link. */
  item: CardLayout;
  itemIndex: number;
  /** The title of the block that the tile belongs to. */
  sectionTitle?: string;
  /** The text below the heading. */
  line?: string;
  action?: string;
  shape?: keyof typeof shapes;
  /** The heading in capitals. */
  upperCase?: boolean;
  centred?: boolean;
  /** How wide the tile is shown, in CSS pixels; half of the screen if left out. */
  width?: number;
}

/** One tile: a picture with its words below. */
export function SigleBlockUnderData(props: SigleBlockUnderDataProps) {
  const { item, itemIndex, sectionTitle = 'NA', line, action, ...look } = props;
  const { shape = 'square', upperCase, centred, width = screenWidth(1 / 2), ...place } = look;
  const tap = { column: itemIndex, section: sectionTitle };
  return (
    <EntryTarget {...place} item={item} tap={tap}>
      <VemraCustomImage url={item.image} ratio={shapes[shape]} width={width} />
      <span className={styles.words} data-centred={centred}>
        <span className={styles.heading} data-upper-case={upperCase}>
          {item.section_heading}
        </span>
        {line && <span className={styles.line}>{line}</span>}
        {action && <span className={styles.action}>{action}</span>}
      </span>
    </EntryTarget>
  );
}
