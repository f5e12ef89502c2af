/*
 * Describes one intro screen by its heading, text and picture.
 */
import { record, text, type Of } from '@/core/utils/json_record';

export const IntroModel = record({
  header: text('header'),
  content: text('content'),
  image: text('image'),
});
export type IntroModel = Of<typeof IntroModel>;
