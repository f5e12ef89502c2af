/*
 * Describes the content of a product's size guide: its inch and cm texts, the made-to-measure
 * invitation and a sample with a type and a source. Each record both reads the JSON and yields the
 * type of the same name.
 */
import { object, record, text, type Of } from '@/core/utils/json_record';

const SampleSizeguide = record({ type: text('type'), src: text('src') });
type SampleSizeguide = Of<typeof SampleSizeguide>;

/** Invites the shopper to have the product made to measure. */
export const CustomizeSize = record({
  title: text('title'),
  desc: text('desc'),
  contactUs: text('contact_us'),
  whatsapp: text('whatsapp'),
  whatsappEmail: text('whatsapp_email'),
});
export type CustomizeSize = Of<typeof CustomizeSize>;

export const SizeGuideContent = record({
  inch: text('inch'),
  cm: text('cm'),
  customizeSize: object('customize_size', CustomizeSize),
  sampleSizeguide: object('sample_sizeguide', SampleSizeguide),
});
export type SizeGuideContent = Of<typeof SizeGuideContent>;
