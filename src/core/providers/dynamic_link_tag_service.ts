import { urlTagApi } from '@/core/api/api_urls';
import { maskedLink } from '@/core/engagement/links/masked_link';
import { TagServiceModel } from '@/core/models/tag_service_model';
import type { PageContext } from '@/core/navigation/navigator/page_context';
import { backendCall, requiredDataMessage } from '@/core/networking/backend_call';
import { FAILURE_TEXT } from '@/core/networking/failure_texts';
import { diagnostic, headerPrint } from '@/core/utils/writer';
import { settings } from '@/platform/settings';

/** Asks the shop which page an address of its site stands for. */
export class DynamicLinkTagService {
  tagService(_context: PageContext, link?: string): Promise<TagServiceModel> {
    const url = link ?? settings.siteOrigin;
    headerPrint(`Deepilink-path ~/ url ::  ${maskedLink(url)}`);
    return backendCall<TagServiceModel>({
      label: 'Deepilink-path :: ',
      method: 'POST',
      url: urlTagApi(),
      body: { url },
      answerText: requiredDataMessage,
      // The toast leaves this text out.
      failureText: 'null',
      timeoutText: FAILURE_TEXT,
      read(envelope) {
        const page = TagServiceModel.fromJson(envelope);
        diagnostic(`Deep Link Response: ${page.urlTag} ${maskedLink(page.url ?? '')}`);
        return page;
      },
      fail: () => ({}),
    });
  }
}
