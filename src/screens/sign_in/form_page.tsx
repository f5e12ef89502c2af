import type { ReactNode } from 'react';
import { deviceMetrics } from '@/core/state/device_metrics';
import { useBackHandler } from '@/core/navigation/page_context';
import { BackButton } from '@/core/widgets/buttons';
import { useScreenView } from '@/screens/frame/use_screen_view';
import styles from './form_page.module.css';

interface FormPageProps {
  /** What the round button and the system's back gesture do. */
  onBack: () => void;
  title: string;
  /** The page's name in the analytics. */
  screenView: string;
  subtitle?: string;
  /** The words of an offer rather than the name of a form. */
  isOffer?: boolean;
  /** Begins lower, so that it stands in the middle all the same. */
  isShort?: boolean;
  children: ReactNode;
}

/** The frame of the pages around signing in: no bars, one form. */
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
      {/* A form of its own tells password managers which fields belong together. */}
      <form className={styles.form} noValidate onSubmit={(event) => event.preventDefault()}>
        <h1 className={styles.title} data-offer={isOffer || undefined}>
          {title}
        </h1>
        {subtitle && <p className={styles.subtitle}>{subtitle}</p>}
        {children}
      </form>
    </main>
  );
}

/** The whole screen counts: the keyboard must not move a form from one place to another. */
function placeOfLongForm() {
  const { deviceHeight } = deviceMetrics;
  if (deviceHeight > 900) return 'high';
  return deviceHeight > 700 ? 'top' : 'close';
}
