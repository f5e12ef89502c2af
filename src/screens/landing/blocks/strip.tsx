import type { ComponentProps } from 'react';
import styles from './strip.module.css';

/** A row that scrolls sideways; `className` gives it its height. */
export function Strip({ className = '', ...props }: Omit<ComponentProps<'div'>, 'ref'>) {
  return <div {...props} ref={fetchAhead} className={`${styles.strip} ${className}`} />;
}

/**
 * Browsers don't fetch pictures beyond the edge of a row until they are swiped into view, which is
 * too late. So all of the row's pictures are fetched once the row itself is on the screen.
 */
function fetchAhead(strip: HTMLDivElement) {
  const observer = new IntersectionObserver((entries) => {
    if (!entries.some((entry) => entry.isIntersecting)) return;
    for (const picture of strip.querySelectorAll('img')) picture.loading = 'eager';
    observer.disconnect();
  });
  observer.observe(strip);
  return () => observer.disconnect();
}
