import { useRef, useState, type ReactNode } from 'react';
import { track } from '@/shop/tracking/track';
import styles from './expandable.module.css';

interface ExpandableProps {
  title: string;
  label: 'About' | 'Shipping';
  children: (isExpanded: boolean) => ReactNode;
}

/** A part of the page that begins short and tells the rest when asked. */
export function Expandable({ title, label, children }: ExpandableProps) {
  const section = useRef<HTMLElement>(null);
  const [isExpanded, setExpanded] = useState(false);
  const toggle = () => {
    track('Show More Clicked/Show Less Clicked ', 'Product Page', label);
    setExpanded(!isExpanded);
    // What has become shorter may have left the screen.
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
