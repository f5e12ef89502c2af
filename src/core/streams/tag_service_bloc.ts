import { ReplaySubject, type Observable } from 'rxjs';
import type { TagServiceModel } from '@/core/models/tag_service_model';
import type { PageContext } from '@/core/navigation/navigator/page_context';
import { DynamicLinkTagService } from '@/core/providers/dynamic_link_tag_service';

/** Each resolution has a stream of its own, so that two links never take each other's answer. */
export class TagServiceBloc {
  private readonly provider = new DynamicLinkTagService();
  private subject = new ReplaySubject<TagServiceModel>(1);

  /** The answer to the latest link; read it right after `tagService` was called. */
  get tagFetcher(): Observable<TagServiceModel> {
    return this.subject;
  }

  async tagService(context: PageContext, link?: string): Promise<void> {
    const subject = new ReplaySubject<TagServiceModel>(1);
    this.subject = subject;
    subject.next(await this.provider.tagService(context, link));
    subject.complete();
  }

  dispose(): void {
    this.subject.complete();
    this.subject = new ReplaySubject(1);
  }
}

export const serviceBloc = new TagServiceBloc();
