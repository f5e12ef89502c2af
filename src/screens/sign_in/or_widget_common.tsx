import { settings } from '@/platform/settings';
import styles from './or_widget_common.module.css';

/** The word "or" between signing in with Google and signing in by e-mail. */
export function OrWidgetCommon() {
  return settings.googleClientId && <div className={styles.or}>or</div>;
}
