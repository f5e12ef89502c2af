import { quietly } from '@/core/utils/quietly';
import type { TagServiceModel } from '@/shop/links/tag_service_model';
import { HomeProvider } from '@/shop/navigation/home_provider';
import { usePageContext } from '@/core/navigation/page_context';
import { AppHome } from '@/shop/navigation/pages';
import { routeUntillHome } from '@/shop/navigation/router';
import { DynamicLinkTagService } from '@/shop/links/dynamic_link_tag_service';
import { appModel } from '@/core/state/app_models';
import { usePageLife } from '@/core/state/use_page_life';
import { diagnostic } from '@/core/utils/writer';
import { Loader } from '@/core/widgets/loader';
import { crashlytics } from '@/platform/services/crashlytics';
import styles from './dynamic_link.module.css';
import { linkTarget, type Link, type LinkTarget } from './link_target';
import { maskedLink } from '@/core/utils/masked_link';

interface DynamicLinkProps {
  url?: string;
  openedFromInbox?: boolean;
}

/** Asks the shop what a link stands for and gives its place to that page. */
export default function DynamicLink({ url, openedFromInbox }: DynamicLinkProps) {
  const context = usePageContext();

  const open = (answer: TagServiceModel) => {
    const backToHome = !openedFromInbox;
    const target = targetOrHome({ followed: url, answer, backToHome });
    const { page, tab, systemBackLeadsHome, besides } = target;
    if (besides) void quietly(besides);
    if (page.is(AppHome)) {
      const { navigator } = context;
      navigator.returnHome(page);
      // A guest is asked to sign in above the tab.
      if (tab !== undefined) {
        appModel(HomeProvider).changePageBottomBar(tab, navigator.currentPage, true);
      }
    } else {
      const onBack = systemBackLeadsHome ? routeUntillHome : undefined;
      void context.navigator.replace(page, context, { onBack });
    }
  };

  usePageLife(() => {
    diagnostic(`Opening link : ${maskedLink(url ?? 'none')}`);
    void DynamicLinkTagService.tagService(url).then((answer) => {
      // A later link may have taken this page's place meanwhile.
      if (context.mounted) open(answer);
    });
  });

  return (
    <main className={styles.page}>
      <Loader />
    </main>
  );
}

/** An answer that can't be read must not leave the shopper on an empty page. */
function targetOrHome(link: Link): LinkTarget {
  try {
    return linkTarget(link);
  } catch (error) {
    crashlytics.recordError(error);
    return { page: AppHome() };
  }
}
