import { useId, useRef, useState, type ReactNode } from 'react';
import { Chevron } from './chevron';
import styles from './foldable.module.css';

/** How long the section takes to open. Only then is its full height known. */
const OPENING = 200;

interface FoldableProps {
  heading: ReactNode;
  children: ReactNode;
  onToggle?: (expanded: boolean) => void;
}

/** A section that opens and closes with a tap on its heading. */
export function Foldable({ heading, children, onToggle }: FoldableProps) {
  const [expanded, setExpanded] = useState(false);
  const section = useRef<HTMLElement>(null);
  const id = useId();
  /** Scrolls the section's end into view, but never its heading out of view. */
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
