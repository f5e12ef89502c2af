import { useId, useRef, useState, type ReactNode } from 'react';
import { Chevron } from './chevron';
import styles from './foldable.module.css';

/** It takes this long to open; only then is it known how far it reaches. */
const OPENING = 200;

interface FoldableProps {
  heading: ReactNode;
  children: ReactNode;
  onToggle?: (expanded: boolean) => void;
}

/** A heading that a tap opens and closes. */
export function Foldable({ heading, children, onToggle }: FoldableProps) {
  const [expanded, setExpanded] = useState(false);
  const section = useRef<HTMLElement>(null);
  const id = useId();
  /** As far as the end shows, but the heading never leaves the screen. */
  const scrollToBottom = () =>
    section.current?.scrollIntoView({ block: 'nearest', behavior: 'smooth' });
  const toggle = () => {
    setExpanded(!expanded);
    if (!expanded) setTimeout(scrollToBottom, OPENING);
    onToggle?.(!expanded);
  };
  return (
    <section ref={section} className={styles.section}>
      <button
        type="button"
        className={styles.heading}
        aria-expanded={expanded}
        aria-controls={id}
        onClick={toggle}
      >
        {heading}
        <Chevron className={styles.arrow} />
      </button>
      <div id={id} className={styles.fold} inert={!expanded}>
        <div className={styles.content}>{children}</div>
      </div>
    </section>
  );
}
