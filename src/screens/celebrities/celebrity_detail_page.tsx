import { NewAppBar } from '@/screens/frame/app_bar';
import { BottomNavBar } from '@/screens/frame/bottom_nav_bar';
import { useBackHandler, usePageContext } from '@/core/navigation/page_context';
import { routeUntillHomeOrBackWillpop } from '@/shop/navigation/router';
import { useOwnModel } from '@/core/state/use_model';
import { usePageLife } from '@/core/state/use_page_life';
import { UserTrackingDetails } from '@/shop/tracking/user_tracking_details';
import { SafeAreaContBottomBar } from '@/core/widgets/safe_area';
import { CelebrityCatalogue } from './celebrity_catalogue';
import { CelebrityStyles } from './celebrity_styles';

interface CelebrityDetailPageProps {
  title: string;
  /** As on the shop's web site. */
  url: string;
  goHomeOnBack?: boolean;
}

/** What celebrities wore; each look leads to the product. */
export default function CelebrityDetailPage(props: CelebrityDetailPageProps) {
  const { title, url, goHomeOnBack = false } = props;
  const context = usePageContext();
  const looks = useOwnModel(() => new CelebrityStyles(url));
  const back = () => void routeUntillHomeOrBackWillpop(context, goHomeOnBack);
  useBackHandler(back);
  usePageLife(() => void UserTrackingDetails.trackScreen('Celebrity Style'));
  return (
    <SafeAreaContBottomBar>
      <NewAppBar title="Celebrity Style" showCart onTap={back} />
      <CelebrityCatalogue looks={looks} title={title} />
      <BottomNavBar />
    </SafeAreaContBottomBar>
  );
}
