import { StaticPageProvider } from '@/core/providers/static_page_provider';

export class StaticPagesRepo {
  private readonly provider = new StaticPageProvider();

  aboutVemraRepo() {
    return this.provider.aboutVemra();
  }

  contactUsRepo() {
    return this.provider.contactUs();
  }
}
