/*
 * Draws a page once its code has loaded, and the placeholder until then. A failed load or an error
 * caught by the guard brings up the failure view. Retrying loads again, or only redraws if the
 * component is there.
 */
import { memo, useDeferredValue, useEffect, useState, type ReactNode } from 'react';
import { ErrorGuard } from '@/core/widgets/error_guard';
import { PageFailure, PagePlaceholder } from './page_placeholder';
import type { PageValue } from './page_value';

interface PageContentProps {
  page: PageValue;
  /** Also draws a heavy page at once, because it doesn't slide in. */
  atOnce?: boolean;
  placeholder?: ReactNode;
}

export const PageContent = memo(function PageContent({
  page: { kind, props },
  atOnce = false,
  placeholder = <PagePlaceholder />,
}: PageContentProps) {
  // The value is never read: `preload` stores the component on `kind`, which React doesn't watch,
  // so setting this forces the redraw.
  const [, setLoaded] = useState(false);
  const [failed, setFailed] = useState(false);
  // False in a heavy page's first render, so the placeholder is drawn first; a deferred render
  // then turns it true.
  const due = useDeferredValue(true, atOnce || !kind.isHeavy);

  useEffect(() => {
    if (kind.component || failed) return;
    let current = true;
    kind.preload().then(
      () => current && setLoaded(true),
      () => current && setFailed(true),
    );
    return () => {
      current = false;
    };
  }, [kind, failed]);

  if (failed) return <PageFailure onRetry={() => setFailed(false)} />;
  const Component = kind.component;
  if (!Component || !due) return placeholder;
  const fail = (error: unknown) => {
    reportError(error);
    setFailed(true);
  };
  return (
    <ErrorGuard onError={fail}>
      <Component {...props} />
    </ErrorGuard>
  );
});
