import { PageFrame } from '@/screens/frame/page_frame';
import { BottomNavBar } from '@/screens/frame/bottom_nav_bar';
import { useOwnModel } from '@/core/state/use_model';
import { CelebrityCatalogue } from './celebrity_catalogue';
import { CelebrityStyles } from './celebrity_styles';

interface CelebrityDetailPageProps {
  title: string;
  /** The page's address on the shop's web site. */
  url: string;
  goHomeOnBack?: boolean;
}

/** What celebrities wore; each look leads to the product. */
export default function CelebrityDetailPage(props: CelebrityDetailPageProps) {
  const { title, url, goHomeOnBack = false } = props;
  const looks = useOwnModel(() => new CelebrityStyles(url));
  return (
    <PageFrame
      title="Celebrity Style"
      screenView="Celebrity Style"
      backToHome={goHomeOnBack}
      showCart
    >
      <CelebrityCatalogue looks={looks} title={title} />
      <BottomNavBar />
    </PageFrame>
  );
}
