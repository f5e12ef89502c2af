import { ReplaySubject, type Observable } from 'rxjs';
import type { AboutVemraModel, ContactUsModel } from '@/core/models/static_page_models';
import { StaticPagesRepo } from '@/core/repository/static_pages_repo';

export class StaticPageBloc {
  private readonly repository = new StaticPagesRepo();
  private about = new ReplaySubject<AboutVemraModel | undefined>(1);
  /** Never renewed: a later opening of the page shows the last answer until the new one is there. */
  private readonly contact = new ReplaySubject<ContactUsModel | undefined>(1);

  get aboutFetcher(): Observable<AboutVemraModel | undefined> {
    return this.about;
  }

  get contactFetcher(): Observable<ContactUsModel | undefined> {
    return this.contact;
  }

  async aboutVemra(): Promise<void> {
    const { about } = this;
    about.next(await this.repository.aboutVemraRepo());
  }

  disposeAboutVemra(): void {
    this.about.complete();
    this.about = new ReplaySubject(1);
  }

  async contactUs(): Promise<void> {
    this.contact.next(await this.repository.contactUsRepo());
  }
}

export const staticPageBloc = new StaticPageBloc();
