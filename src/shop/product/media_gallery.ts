import { record, text, type Of } from '@/core/utils/json_record';

/** One image or video of a product. */
export const MediaGallery = record({
  url: text('url'),
  mediaType: text('media_type'),
  videoThumbnail: text('video_thumbnail'),
});
export type MediaGallery = Of<typeof MediaGallery>;
