import type { ComponentProps } from 'react';
import styles from './strip.module.css';

/** A row that scrolls sideways; `className` gives it its height. */
export function Strip({ className = '', ...props }: Omit<ComponentProps<'div'>, 'ref'>) {
  return <div {...props} ref={fetchAhead} className={`${styles.strip} ${className}`} />;
}

/**
 * The browser leaves pictures beyond the edge of a row until they are swiped into view, where they
 * would come too late. Once the row itself can be seen, all of it is fetched.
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
