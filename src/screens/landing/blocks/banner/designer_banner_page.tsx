/*
 * Draws a picture with a panel of text about the designer. The panel depends on the picture: a
 * card with only a description leaves an empty frame, and one with only a picture leaves out the
 * panel.
 */
import { VemraCustomImage } from '@/screens/frame/custom_image';
import { Block, type BlockProps } from '../block';
import styles from './designer_banner_page.module.css';

/** A picture with a few words about the designer at its right. */
export function DesignerBannerPage({ card, blockIndex, pageName }: BlockProps) {
  const { image, description } = card;
  return (
    <Block space={8}>
      {image && (
        <VemraCustomImage url={image} place={`${pageName} ${blockIndex}`} usualRatio={666 / 595} />
      )}
      {image && description && (
        <div className={styles.panel}>
          <p>{description}</p>
        </div>
      )}
    </Block>
  );
}
