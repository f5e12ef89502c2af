import { Fragment } from 'react';
import { deployment } from '@/platform/deployment';
import styles from './contact_text.module.css';

/** A note in which the support address is a mail link; it takes the text style around it. */
export function FindContactDeeplink({ text }: { text: string }) {
  const address = deployment.supportEmail;
  return text.split(address).map((part, index) => (
    <Fragment key={index}>
      {index > 0 && (
        <a className={styles.address} href={`mailto:${address}`}>
          {address}
        </a>
      )}
      {part}
    </Fragment>
  ));
}
