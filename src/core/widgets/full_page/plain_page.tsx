import type { ReactNode } from 'react';
import { NewAppBar } from '@/core/navigation/app_bar';
import styles from './plain_page.module.css';

interface PlainProps {
  isTab?: boolean;
  name?: string;
  title?: string;
}

/** Stands where a page will be: its title and a way back. */
export function plainPage(title: string): { default: (props: object) => ReactNode } {
  return {
    default: function PlainPage(props: object) {
      const { isTab, name, title: given } = props as PlainProps;
      const heading = given || name || title;
      return (
        <>
          {!isTab && <NewAppBar title={heading} showWhatsapp={false} />}
          <main className={styles.body}>
            <strong>{heading}</strong>
            <p>We are putting the finishing touches to this page.</p>
          </main>
        </>
      );
    },
  };
}
