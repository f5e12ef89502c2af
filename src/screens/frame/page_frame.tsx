import type { ReactNode } from 'react';
import { SafeAreaContBottomBar } from '@/core/widgets/safe_area';
import { NewAppBar, type AppBarProps } from './app_bar';
import { useScreenView } from './use_screen_view';

interface PageFrameProps extends AppBarProps {
  /** The page's name in the analytics. */
  screenView?: string;
  /** The page has buttons at its foot, which need room above the system's own bar. */
  safeAreaReq?: boolean;
  children: ReactNode;
}

/** The frame of a page: its app bar, its screen view in the analytics, and what back does. */
export function PageFrame({ screenView, safeAreaReq, children, ...bar }: PageFrameProps) {
  useScreenView(screenView);
  return (
    <SafeAreaContBottomBar safeAreaReq={safeAreaReq}>
      <NewAppBar {...bar} />
      {children}
    </SafeAreaContBottomBar>
  );
}
