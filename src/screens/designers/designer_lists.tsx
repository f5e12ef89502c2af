/*
 * Shows the same list view for three lists of one shared directory and reports a screen view for
 * each under a name of its own. Two of them draw their list for whoever opens them. The third
 * depends on the shopper: a guest gets an error page with a button in place of the list.
 */
import { usePageContext } from '@/core/navigation/page_context';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { useModel } from '@/core/state/use_model';
import { usePageLife } from '@/core/state/use_page_life';
import { useScreenView } from '@/screens/frame/use_screen_view';
import { ErrorPage } from '@/screens/frame/error_page';
import type { DesignerDirectory } from './designer_directory';
import { DesignerListView } from './designer_list_view';
import { askToFollow } from './designer_actions';

interface ListProps {
  directory: DesignerDirectory;
}

export function AllDesigner({ directory }: ListProps) {
  useScreenView('All Designer');
  return <DesignerListView directory={directory} name="all" />;
}

export function FeaturedDesigner({ directory }: ListProps) {
  useScreenView('Featured Designer');
  return <DesignerListView directory={directory} name="featured" />;
}

/** The designers whom the shopper follows; a guest is asked to sign in. */
export function MyDesigner({ directory }: ListProps) {
  const context = usePageContext();
  const isGuest = useModel(currentShopper, (shopper) => shopper.isGuest);
  useScreenView('My Designer');
  usePageLife(() => {
    // The request isn't awaited, so the error page stands behind it, and its button makes the same
    // request again for a guest who has dismissed the first.
    if (isGuest) void askToFollow(context);
  });
  if (!isGuest) return <DesignerListView directory={directory} name="mine" />;
  return <ErrorPage state="guest" retryLabel="LOG IN" onRetry={() => void askToFollow(context)} />;
}
