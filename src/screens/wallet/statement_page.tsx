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
  /** Gets the scrolling element, too: long histories only draw the rows near the screen. */
  children: (statement: Statement, scroller: RefObject<HTMLElement | null>) => ReactNode;
}

/** The frame of the wallet page and of the loyalty page. */
export function StatementPage({ controller, children, ...frame }: StatementPageProps) {
  const scroller = useRef<HTMLElement>(null);
  return (
    <PageFrame {...frame} showWhatsapp={false}>
      <ScreenBody load={controller}>
        {(statement) => (
          <main ref={scroller} className={styles.page}>
            {children(statement, scroller)}
            {statement.historyFailure && (
              <ErrorPage
                state={statement.historyFailure.errorState ?? 'failed'}
                message={statement.historyFailure.error}
                onRetry={() => void controller.load()}
              />
            )}
          </main>
        )}
      </ScreenBody>
    </PageFrame>
  );
}
