import { useEffect, useRef } from 'react';
import { useIsOffline } from '@/core/state/connectivity';
import { useModel, useValue } from '@/core/state/use_model';
import { usePdp } from '../pdp_models';
import { VemraCurates3in1 } from './vemra_curates';
import { VemraYouMayLikeList } from './vemra_you_may_like_list';

/** The rails with other products at the end of the page. */
export function BottomProductSection() {
  const models = usePdp();
  const { rails } = useModel(models.rails);
  const isExploring = useValue(models.scrollState.isExploring);
  return (
    <>
      {rails.map((rail) =>
        'curates' in rail ? (
          <VemraCurates3in1 key={rail.title} rail={rail} />
        ) : (
          <VemraYouMayLikeList key={rail.title} rail={rail} />
        ),
      )}
      {isExploring && <End />}
    </>
  );
}

/** In pixels: about the height of a rail. */
const RAIL_HEIGHT = 350;

/** Loads the next rail when the end of the page is less than a screen away. */
function End() {
  const { rails, body } = usePdp();
  const { waiting, hasMore } = useModel(rails);
  const end = useRef<HTMLDivElement>(null);
  const isOffline = useIsOffline();
  useEffect(() => {
    if (isOffline || !hasMore) return;
    const root = body.current!;
    const ahead = root.clientHeight - waiting * RAIL_HEIGHT;
    const observer = new IntersectionObserver(
      (entries) => {
        if (entries.some(({ isIntersecting }) => isIntersecting)) rails.more();
      },
      { root, rootMargin: `0px 0px ${ahead}px` },
    );
    observer.observe(end.current!);
    return () => observer.disconnect();
  }, [rails, body, waiting, hasMore, isOffline]);
  return <div ref={end} />;
}
