import { useEffect } from 'react';
import { NavigatorView } from '@/core/navigation/navigator_view';
import { ConnectivityProvider } from '@/core/state/connectivity';
import { useValue } from '@/core/state/use_model';
import { BusyOverlay } from './busy_overlay';
import { ToastHost } from './toast_host';
import { onSystemBack } from '@/platform/back_button';
import { keepFieldInSight, noteTabKey } from '@/platform/keyboard';
import { useEngagementTimer } from './engagement_timer';
import styles from './init_app.module.css';
import { runningApp } from './restart';

export function InitApp() {
  const app = useValue(runningApp)!;
  const { navigator, connectivity } = app;

  useEffect(() => onSystemBack(() => navigator.back()), [navigator]);
  useEffect(keepFieldInSight, []);
  useEffect(noteTabKey, []);
  useEngagementTimer(app);

  return (
    <ConnectivityProvider value={connectivity.status}>
      <div className={styles.app} id="app">
        <div className={styles.pages}>
          <NavigatorView navigator={navigator} />
        </div>
        <ToastHost />
        <BusyOverlay />
      </div>
    </ConnectivityProvider>
  );
}
