/*
 * Posts an address to the shop's backend and turns the answer into a TagServiceModel. The whole
 * request goes to backendCall as one description, in which `read` builds the model from an answer
 * and `fail` supplies a stand-by for a failed call.
 */
import { urlTagApi } from '@/shop/backend/api_urls';
import { maskedLink } from '@/core/utils/masked_link';
import { TagServiceModel } from './tag_service_model';
import { backendCall, requiredDataMessage } from '@/shop/backend/backend_call';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { diagnostic } from '@/core/utils/log';
import { headerPrint } from '@/shop/config/header_print';
import { deployment } from '@/platform/deployment';

/** Asks the shop which page an address of its site stands for. */
export const DynamicLinkTagService = {
  // Without an argument, the question is about the site's own origin.
  tagService(url: string = deployment.siteOrigin): Promise<TagServiceModel> {
    headerPrint(`Deepilink-path ~/ url ::  ${maskedLink(url)}`);
    return backendCall<TagServiceModel>({
      label: 'Deepilink-path :: ',
      method: 'POST',
      url: urlTagApi(),
      body: { url },
      answerText: requiredDataMessage,
      // No toast is shown for the text "null".
      failureText: 'null',
      timeoutText: FAILURE_TEXT,
      read(envelope) {
        const page = TagServiceModel.fromJson(envelope);
        diagnostic(`Deep Link Response: ${page.urlTag} ${maskedLink(page.url ?? '')}`);
        return page;
      },
      // A failed call gives an empty model, so callers must cope with a missing `urlTag` and
      // `url`.
      fail: () => ({}),
    });
  },
};
