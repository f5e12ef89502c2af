import { configure, render } from '@testing-library/react';
import { StrictMode, type ReactNode } from 'react';
import { AppNavigator } from '@/core/navigation/navigator';
import { PageContextProvider } from '@/core/navigation/page_context';
import type { PageValue } from '@/core/navigation/page_value';
import { AppHome } from '@/shop/navigation/pages';

// As long as all other tests wait, see `test_setup.ts`.
configure({ asyncUtilTimeout: 15_000 });

/** For tests: draws a component on a page, and says which page was opened from it. */
export function drawOnPage(block: ReactNode) {
  const navigator = new AppNavigator(AppHome(), () => AppHome());
  render(
    <StrictMode>
      <PageContextProvider value={navigator.currentPage}>{block}</PageContextProvider>
    </StrictMode>,
  );
  return {
    opened(): { name: string } | undefined {
      const { name, view } = navigator.currentPage;
      return name === '/AppHome' ? undefined : { name, ...(view as PageValue).props };
    },
  };
}
