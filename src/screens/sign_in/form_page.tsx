import type { ReactNode } from 'react';
import { deviceMetrics } from '@/core/state/device_metrics';
import { useBackHandler } from '@/core/navigation/page_context';
import { PageTitle } from '@/core/navigation/page_title';
import { BackButton } from '@/core/widgets/buttons';
import { useScreenView } from '@/screens/frame/use_screen_view';
import styles from './form_page.module.css';

interface FormPageProps {
  /** Runs for the round button and for the phone's own back gesture. */
  onBack: () => void;
  title: string;
  /** The page's name in the analytics. */
  screenView: string;
  subtitle?: string;
  /** The title is a sentence that offers something, not the name of the form. */
  isOffer?: boolean;
  /** Starts lower on the page, so that a short form is still in the middle. */
  isShort?: boolean;
  children: ReactNode;
}

/** The frame of the pages for signing in and registering: a form without app bar and tab bar. */
export function FormPage({
  onBack,
  title,
  screenView,
  subtitle,
  isOffer,
  isShort = false,
  children,
}: FormPageProps) {
  useBackHandler(onBack);
  useScreenView(screenView);
  return (
    <main className={styles.page} data-place={isShort ? 'quarter' : placeOfLongForm()}>
      <div className={styles.back}>
        <BackButton onTap={onBack} />
      </div>
      {/* A separate form element tells password managers which fields belong together. */}
      <form className={styles.form} noValidate onSubmit={(event) => event.preventDefault()}>
        <PageTitle className={styles.title} data-offer={isOffer || undefined}>
          {title}
        </PageTitle>
        {subtitle && <p className={styles.subtitle}>{subtitle}</p>}
        {children}
      </form>
    </main>
  );
}

/** Uses the height of the whole screen, so that the opening keyboard doesn't move the form. */
function placeOfLongForm() {
  const { deviceHeight } = deviceMetrics;
  if (deviceHeight > 900) return 'high';
  return deviceHeight > 700 ? 'top' : 'close';
}
