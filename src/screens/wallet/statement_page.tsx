import type { ReactNode, RefObject } from 'react';
import { useRef } from 'react';
import { ErrorPage } from '@/screens/frame/error_page';
import { PageFrame } from '@/screens/frame/page_frame';
import { ScreenBody } from '@/screens/frame/screen_body';
import styles from './statement_page.module.css';
import type { Statement, WalletPointController } from './wallet_point_controller';

interface StatementPageProps {
  title: string;
  screenView: string;
  controller: WalletPointController;
  backToHome: boolean;
  children: (statement: Statement, history: HistoryPlace) => ReactNode;
}

export interface HistoryPlace {
  /** The scrolling element: long histories only draw the rows near the screen. */
  scroller: RefObject<HTMLElement | null>;
  /** Stands in place of the history if only that couldn't be loaded. */
  failure: ReactNode;
}

/** The frame of the wallet page and of the loyalty page. */
export function StatementPage({ controller, children, ...frame }: StatementPageProps) {
  const scroller = useRef<HTMLElement>(null);
  return (
    <PageFrame {...frame} showWhatsapp={false}>
      <ScreenBody load={controller}>
        {({ historyFailure, ...statement }) => {
          const failure = historyFailure && (
            <ErrorPage
              state={historyFailure.errorState ?? 'failed'}
              message={historyFailure.error}
              onRetry={() => void controller.load()}
            />
          );
          return (
            <main ref={scroller} className={styles.page}>
              {children(statement, { scroller, failure })}
            </main>
          );
        }}
      </ScreenBody>
    </PageFrame>
  );
}
