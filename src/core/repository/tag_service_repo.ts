import type { TagServiceModel } from '@/core/models/tag_service_model';
import type { PageContext } from '@/core/navigation/navigator/page_context';
import { DynamicLinkTagService } from '@/core/providers/dynamic_link_tag_service';

export class TagServiceRepo {
  private readonly provider = new DynamicLinkTagService();

  dynamicLinkRepo(link: string | undefined, context: PageContext): Promise<TagServiceModel> {
    return this.provider.tagService(context, link);
  }
}
