import type { ReactNode } from 'react';
import styles from './request_section.module.css';

interface RequestSectionProps {
  title: string;
  /** What she should know before she answers. */
  note?: string;
  /** The name by which a `Problem` finds it. */
  section?: string;
  children?: ReactNode;
}

/** One question of a form in which a line is cancelled or sent back. */
export function RequestSection({ title, note, section, children }: RequestSectionProps) {
  return (
    <section className={styles.section} data-section={section}>
      <h2>{title}</h2>
      {note && <p className={styles.note}>{note}</p>}
      {children}
    </section>
  );
}
