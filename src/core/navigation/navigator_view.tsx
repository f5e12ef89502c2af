import { memo, useEffect, type AnimationEvent } from 'react';
import { useModel } from '@/core/state/use_model';
import type { AppNavigator } from './navigator';
import styles from './navigator_view.module.css';
import { PageContent } from './page_content';
import { PageContextProvider, type PageContext } from './page_context';

/** An animation that never ran, as in a tab in the background, must not keep a page half open. */
const LONGEST_ANIMATION = 1500;

export function NavigatorView({ navigator }: { navigator: AppNavigator }) {
  useModel(navigator);
  const { routes } = navigator;
  const moving = routes.findLastIndex((route) => route.isPage && route.phase !== 'shown');
  const cover = routes.findLastIndex((route) => route.isPage && route.phase === 'shown');
  const { current, currentPage } = navigator;
  return (
    <>
      {routes.map((route, index) => (
        <Route
          key={route.id}
          route={route}
          phase={route.coveredBy ? 'shown' : route.phase}
          hidden={index < cover}
          beneath={
            index < moving && index >= cover && route.isPage && movementAbove(routes[moving]!)
          }
          onTop={route === currentPage}
          inert={!current.isPage && route !== current && index >= cover}
        />
      ))}
      {moving >= 0 && <div className={styles.shield} />}
    </>
  );
}

const movementAbove = (route: PageContext) =>
  route.phase === 'entering' ? 'covering' : 'returning';

interface RouteProps {
  route: PageContext;
  phase: PageContext['phase'];
  hidden: boolean;
  beneath: false | 'covering' | 'returning';
  onTop: boolean;
  /** Only below a sheet or dialog: it costs a new style for everything on the page. */
  inert: boolean;
}

const Route = memo(function Route({ route, phase, hidden, beneath, onTop, inert }: RouteProps) {
  useEffect(() => {
    if (phase === 'shown') return;
    const timer = setTimeout(() => route.navigator.settled(route), LONGEST_ANIMATION);
    return () => clearTimeout(timer);
  }, [route, phase]);

  const settled = (event: AnimationEvent) => {
    if (event.target === event.currentTarget) route.navigator.settled(route);
  };

  const { view } = route;
  return (
    <PageContextProvider value={route}>
      {typeof view === 'function' ? (
        <div className={styles.popup} data-phase={phase} inert={inert}>
          {view(route)}
        </div>
      ) : (
        <section
          className={styles.page}
          data-phase={phase}
          data-transition={route.transition}
          data-hidden={hidden || undefined}
          data-beneath={beneath || undefined}
          data-page={view.kind.name}
          data-top={onTop || undefined}
          inert={inert}
          onAnimationEnd={settled}
        >
          <PageContent page={view} atOnce={route.transition === 'none'} />
        </section>
      )}
    </PageContextProvider>
  );
});
