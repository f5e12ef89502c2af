import { int, list, record, required, text, type Of } from '@/core/utils/json_record';

const FreeGiftMediaGallery = record({ url: text('url') });

/** A free gift that the shop adds to the bag. */
export const FreeGiftItem = record({
  id: int('id'),
  name: text('name'),
  mediaGallery: required(list('media_gallery', FreeGiftMediaGallery)),
  giftMessage: text('gift_message'),
});
export type FreeGiftItem = Of<typeof FreeGiftItem>;
