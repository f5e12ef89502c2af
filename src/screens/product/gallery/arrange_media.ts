import { isVideo, type MediaGallery } from '@/shop/product/media_gallery';
import { getPdpVideoIndex } from '@/shop/product/media';

/** The id of the home category. Its pictures are wider than high. */
export const LYING_CATEGORY = 197;

/** Puts the product's video at the position that the remote configuration sets. */
export function arrangeMedia(media: readonly MediaGallery[] = []): readonly MediaGallery[] {
  const index = getPdpVideoIndex();
  const video = media.find(isVideo);
  if (index === undefined || !video) return media;
  const others = media.filter((item) => !isVideo(item) || item.url !== video.url);
  return others.toSpliced(index, 0, video);
}
