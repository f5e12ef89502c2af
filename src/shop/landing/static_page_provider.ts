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

interface StaticPage {
  description?: string;
  error?: string;
}

function staticPage<T extends StaticPage>(
  url: string,
  model: { fromJson(envelope: unknown): T },
): Promise<T | StaticPage> {
  return backendCall<T | StaticPage>({
    label: 'Static page : ',
    url,
    answerText: topMessage,
    timeoutText: FAILURE_TEXT,
    read(envelope) {
      const page = model.fromJson(envelope);
      return page.description ? page : { error: FAILURE_TEXT };
    },
    fail: errorOf,
  });
}
