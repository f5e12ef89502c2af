/*
 * Fetches the about page and the contact page through one shared function, which differs only in
 * the address and the model that reads the answer. A failed call gives an object with an `error`
 * text.
 */
import { aboutUsApi, contactUsApi } from '@/shop/backend/api_urls';
import { AboutVemraModel, ContactUsModel } from './static_page_models';
import { backendCall, errorOf, topMessage } from '@/shop/backend/backend_call';
import { FAILURE_TEXT } from '@/core/state/failure_texts';

/** The pages of text that the shop keeps for the side menu. */
export const StaticPageProvider = {
  aboutVemra(): Promise<AboutVemraModel> {
    return staticPage(aboutUsApi(), AboutVemraModel);
  },

  contactUs(): Promise<ContactUsModel> {
    return staticPage(contactUsApi(), ContactUsModel);
  },
};

function staticPage<T extends { error?: string }>(
  url: string,
  model: { fromJson(envelope: unknown): T },
): Promise<T | { error: string }> {
  // `fromJson` is handed over without its object, so it must not use `this`. The arrow functions
  // of both models meet that.
  return backendCall<T | { error: string }>({
    label: 'Static page : ',
    url,
    answerText: topMessage,
    timeoutText: FAILURE_TEXT,
    read: model.fromJson,
    fail: errorOf,
  });
}
