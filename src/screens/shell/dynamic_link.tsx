import { quietly } from '@/core/utils/quietly';
import type { TagServiceModel } from '@/shop/links/tag_service_model';
import { HomeProvider } from '@/shop/navigation/home_provider';
import { usePageContext } from '@/core/navigation/page_context';
import { AppHome } from '@/shop/navigation/pages';
import { routeUntillHome } from '@/shop/navigation/router';
import { DynamicLinkTagService } from '@/shop/links/dynamic_link_tag_service';
import { appModel } from '@/core/state/app_models';
import { usePageLife } from '@/core/state/use_page_life';
import { diagnostic } from '@/core/utils/log';
import { Loader } from '@/core/widgets/loader';
import { crashlytics } from '@/platform/services/crashlytics';
import styles from './dynamic_link.module.css';
import { linkTarget, type Link, type LinkTarget } from './link_target';
import { maskedLink } from '@/core/utils/masked_link';

interface DynamicLinkProps {
  url?: string;
  openedFromInbox?: boolean;
}

/** Asks the shop which page a link stands for, and replaces itself with that page. */
export default function DynamicLink({ url, openedFromInbox }: DynamicLinkProps) {
  const context = usePageContext();

  const open = async (answer: TagServiceModel) => {
    const backToHome = !openedFromInbox;
    const target = targetOrHome({ followed: url, answer, backToHome });
    const { page, tab, systemBackLeadsHome, besides } = target;
    if (besides) void quietly(besides);
    const home = appModel(HomeProvider);
    const { kind } = tab === undefined ? page : home.pages[tab]!;
    // The loader gives way to the page itself: nothing slides in a second time.
    await Promise.all([quietly(() => kind.preload()), context.arrival]);
    if (!context.mounted) return;
    const { navigator } = context;
    if (page.is(AppHome)) {
      navigator.returnHome(page);
      // The loader is gone at once, instead of sliding away.
      navigator.settled(context);
      // A guest sees the tab, with a sheet above it that asks her to sign in.
      if (tab !== undefined) home.changePageBottomBar(tab, navigator.currentPage, true);
    } else {
      const onBack = systemBackLeadsHome ? routeUntillHome : undefined;
      void navigator.replace(page, context, { onBack, transition: 'none' });
    }
  };

  usePageLife(() => {
    diagnostic(`Opening link : ${maskedLink(url ?? 'none')}`);
    void DynamicLinkTagService.tagService(url).then((answer) => {
      // Another link may have replaced this page in the meantime.
      if (context.mounted) void open(answer);
    });
  });

  return (
    <main className={styles.page}>
      <Loader />
    </main>
  );
}

/** If the shop's answer can't be read, home opens; the shopper would be left on an empty page. */
function targetOrHome(link: Link): LinkTarget {
  try {
    return linkTarget(link);
  } catch (error) {
    crashlytics.recordError(error);
    return { page: AppHome() };
  }
}
