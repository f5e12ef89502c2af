/*
 * Reads the about page and the contact page out of the `data` of an answer and renames the shop's
 * keys, such as `page_title` to `pageTitle`. Both have a list of headings with texts; on the about
 * page it lies one level deeper, inside `ourPromises`.
 */
import { dataOf, list, object, record, required, text, type Of } from '@/core/utils/json_record';

/** A heading with its text. */
export const SubHeading = record({ heading: text('heading'), description: text('description') });
export type SubHeading = Of<typeof SubHeading>;

const SubContent = record({
  title: text('title'),
  bannerImage: text('banner_image'),
  list: required(list('list', SubHeading)),
});
type SubContent = Of<typeof SubContent>;

const aboutPage = record({
  pageTitle: text('page_title'),
  description: text('description'),
  ourPromises: required(object('our_promises', SubContent)),
});
const contactPage = record({
  pageTitle: text('page_title'),
  pageBannerImage: text('page_banner_image'),
  description: text('description'),
  list: required(list('list', SubHeading)),
});

/**
 * Partial, so that a failed call can give an object with nothing but `error`. Check for that
 * before using the fields.
 */
export type AboutVemraModel = Partial<Of<typeof aboutPage>> & { error?: string };
export const AboutVemraModel = {
  fromJson: (envelope: unknown): AboutVemraModel => aboutPage.fromJson(dataOf(envelope)),
};

export type ContactUsModel = Partial<Of<typeof contactPage>> & { error?: string };
export const ContactUsModel = {
  fromJson: (envelope: unknown): ContactUsModel => contactPage.fromJson(dataOf(envelope)),
};
