import { useRef, useState, type ReactNode } from 'react';
import { track } from '@/shop/tracking/track';
import styles from './expandable.module.css';

interface ExpandableProps {
  title: string;
  label: 'About' | 'Shipping';
  children: (isExpanded: boolean) => ReactNode;
}

/** A section that shows its beginning, with a button to read the rest. */
export function Expandable({ title, label, children }: ExpandableProps) {
  const section = useRef<HTMLElement>(null);
  const [isExpanded, setExpanded] = useState(false);
  const toggle = () => {
    track('Show More Clicked/Show Less Clicked ', 'Product Page', label);
    setExpanded(!isExpanded);
    // The end of a section that was closed may be above the screen's edge, so it is scrolled into
    // view.
    requestAnimationFrame(() => section.current?.scrollIntoView({ block: 'nearest' }));
  };
  return (
    <section ref={section} className={styles.section}>
      <h2>{title}</h2>
      {children(isExpanded)}
      <button type="button" aria-expanded={isExpanded} onClick={toggle}>
        {isExpanded ? 'Show less' : 'Show More'}
      </button>
    </section>
  );
}
