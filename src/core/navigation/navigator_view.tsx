import { memo, useEffect, useRef, type TransitionEvent } from 'react';
import { useModel } from '@/core/state/use_model';
import { ErrorGuard } from '@/core/widgets/error_guard';
import { useFocusOnTop } from './focus_on_top';
import type { AppNavigator } from './navigator';
import styles from './navigator_view.module.css';
import { PageContent } from './page_content';
import { PageContextProvider, type PageContext } from './page_context';
import { useSingleTaps } from './single_taps';

/**
 * A page counts as arrived after this time, even if its transition never ran, as in a background
 * tab.
 */
const LONGEST_MOVEMENT = 1500;

export function NavigatorView({ navigator }: { navigator: AppNavigator }) {
  useModel(navigator);
  useSingleTaps(navigator);
  const { routes, current, currentPage } = navigator;
  const lid = routes.findLastIndex(
    (route) => route.isPage && route.arrived && route.phase !== 'leaving',
  );
  return routes.map((route, index) => (
    <Route
      key={route.id}
      route={route}
      phase={route.phase}
      hidden={index < lid}
      onTop={route === currentPage}
      inert={!current.isPage && route !== current && index >= lid}
    />
  ));
}

interface RouteProps {
  route: PageContext;
  phase: PageContext['phase'];
  hidden: boolean;
  onTop: boolean;
  /**
   * Set only below a sheet or dialog: the browser must compute new styles for everything on the
   * page.
   */
  inert: boolean;
}

const Route = memo(function Route({ route, phase, hidden, onTop, inert }: RouteProps) {
  const page = useRef<HTMLElement>(null);
  useFocusOnTop(page, onTop);

  useEffect(() => {
    if (phase === 'shown') return;
    const timer = setTimeout(() => route.navigator.settled(route), LONGEST_MOVEMENT);
    return () => clearTimeout(timer);
  }, [route, phase]);

  const settled = (event: TransitionEvent) => {
    if (event.target === event.currentTarget) route.navigator.settled(route);
  };

  const fail = (error: unknown) => {
    reportError(error);
    route.close();
  };

  const { view } = route;
  const state = { 'data-phase': phase, 'data-hidden': hidden || undefined, inert };
  return (
    <PageContextProvider value={route}>
      {typeof view === 'function' ? (
        <div className={styles.popup} {...state}>
          <ErrorGuard onError={fail}>{view(route)}</ErrorGuard>
        </div>
      ) : (
        <section
          ref={page}
          className={styles.page}
          data-transition={route.transition}
          data-page={view.kind.name}
          data-top={onTop || undefined}
          tabIndex={-1}
          onTransitionEnd={settled}
          {...state}
        >
          <PageContent page={view} atOnce={route.transition === 'none'} />
        </section>
      )}
    </PageContextProvider>
  );
});
