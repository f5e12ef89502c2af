import type { ReactNode } from 'react';
import { SafeAreaContBottomBar } from '@/core/widgets/safe_area';
import { NewAppBar, type AppBarProps } from './app_bar';
import { useScreenView } from './use_screen_view';

interface PageFrameProps extends AppBarProps {
  /** The page's name in the analytics. */
  screenView?: string;
  /** The page has buttons of its own at its foot, which clear the system's bar. */
  safeAreaReq?: boolean;
  children: ReactNode;
}

/** A page says here what it is called and what back means, and draws its content. */
export function PageFrame({ screenView, safeAreaReq, children, ...bar }: PageFrameProps) {
  useScreenView(screenView);
  return (
    <SafeAreaContBottomBar safeAreaReq={safeAreaReq}>
      <NewAppBar {...bar} />
      {children}
    </SafeAreaContBottomBar>
  );
}
