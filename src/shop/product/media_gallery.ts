import { record, text, type Of } from '@/core/utils/json_record';

/** One image or video of a product. */
export const MediaGallery = record({
  url: text('url'),
  mediaType: text('media_type'),
  videoThumbnail: text('video_thumbnail'),
});
export type MediaGallery = Of<typeof MediaGallery>;

export const isVideo = ({ mediaType }: MediaGallery): boolean => mediaType === 'video';
export const isPicture = ({ mediaType }: MediaGallery): boolean => mediaType === 'image';

/** The address of a gallery's first picture; the gallery may begin with a video. */
export const firstPicture = (gallery?: readonly MediaGallery[]): string | undefined =>
  gallery?.find(isPicture)?.url;
