import { deployment } from '@/platform/deployment';
import styles from './or_widget_common.module.css';

/** The word "or" between signing in with Google and signing in by e-mail. */
export function OrWidgetCommon() {
  return deployment.googleClientId && <div className={styles.or}>or</div>;
}
