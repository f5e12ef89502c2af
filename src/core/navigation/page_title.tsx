import { useEffect, useRef, type ComponentProps } from 'react';
import { useModel } from '@/core/state/use_model';
import { whileLaidOut } from '@/core/utils/after_frame';
import { usePageContext } from './page_context';

/**
 * The title of a page. A new page has the focus while it is still empty; its title takes it over,
 * so that a screen reader says which page has opened.
 */
export function PageTitle(props: ComponentProps<'h1'>) {
  const context = usePageContext();
  const hasArrived = useModel(context.navigator, () => context.arrived);
  const title = useRef<HTMLHeadingElement>(null);
  useEffect(() => {
    if (!hasArrived) return;
    whileLaidOut(() => {
      const page = title.current?.closest('[data-top]');
      const { activeElement, body } = document;
      const isFree = activeElement === page || activeElement === body;
      if (page && isFree) title.current?.focus({ preventScroll: true });
    });
  }, [hasArrived]);
  return <h1 ref={title} tabIndex={-1} {...props} />;
}
