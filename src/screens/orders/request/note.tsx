/*
 * Draws an icon beside a title, with optional content below the title; icon, tint and words are
 * all the caller's choice, and no state is kept.
 */
import type { ReactNode } from 'react';
import { Icon } from '@/core/widgets/icon';
import styles from './note.module.css';

interface NoteProps {
  icon: IconShapes;
  tint: string;
  title: string;
  children?: ReactNode;
}

/** A note on what happens next, with an icon. */
export function Note({ icon, tint, title, children }: NoteProps) {
  return (
    <section className={styles.note}>
      <Icon src={icon} height={20} tint={tint} />
      <div>
        <h2>{title}</h2>
        {children}
      </div>
    </section>
  );
}
