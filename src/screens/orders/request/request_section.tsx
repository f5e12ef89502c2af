import type { ReactNode } from 'react';
import styles from './request_section.module.css';

interface RequestSectionProps {
  title: string;
  /** A hint for the shopper, shown above the question's answers. */
  note?: string;
  /** The name by which a `Problem` refers to this section. */
  section?: string;
  children?: ReactNode;
}

/** One question of the form that cancels or returns a line. */
export function RequestSection({ title, note, section, children }: RequestSectionProps) {
  return (
    <section className={styles.section} data-section={section}>
      <h2>{title}</h2>
      {note && <p className={styles.note}>{note}</p>}
      {children}
    </section>
  );
}
