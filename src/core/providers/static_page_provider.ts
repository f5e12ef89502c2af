import { aboutUsApi, contactUsApi } from '@/core/api/api_urls';
import { AboutVemraModel, ContactUsModel } from '@/core/models/static_page_models';
import { backendCall, FAILURE_TEXT, topMessage } from '@/core/networking/backend_call';

/** The pages of text that the shop keeps for the side menu. */
export class StaticPageProvider {
  aboutVemra(): Promise<AboutVemraModel | undefined> {
    return staticPage(aboutUsApi(), AboutVemraModel);
  }

  contactUs(): Promise<ContactUsModel | undefined> {
    return staticPage(contactUsApi(), ContactUsModel);
  }
}

/** Gives an empty page after a refusal and nothing when there was no answer to speak of. */
function staticPage<T extends object>(
  url: string,
  model: { fromJson(envelope: unknown): T },
): Promise<T | undefined> {
  return backendCall<T | undefined>({
    label: 'Static page : ',
    url,
    successWord: 'Success',
    refusal: 'none',
    answerText: topMessage,
    timeoutText: FAILURE_TEXT,
    read: (envelope) => model.fromJson(envelope),
    fail: ({ kind }) => (kind === 'answered' ? ({} as T) : undefined),
  });
}
