import type { ReactNode, RefObject } from 'react';
import { useRef } from 'react';
import { PageFrame } from '@/screens/frame/page_frame';
import { ScreenBody } from '@/screens/frame/screen_body';
import styles from './statement_page.module.css';
import type { Statement, WalletPointController } from './wallet_point_controller';

interface StatementPageProps {
  title: string;
  screenView: string;
  controller: WalletPointController;
  backToHome: boolean;
  /** Gets what scrolls, too: the histories can be long. */
  children: (statement: Statement, scroller: RefObject<HTMLElement | null>) => ReactNode;
}

/** The page of her wallet, and that of her points. */
export function StatementPage({ controller, children, ...frame }: StatementPageProps) {
  const scroller = useRef<HTMLElement>(null);
  return (
    <PageFrame {...frame} showWhatsapp={false}>
      <ScreenBody load={controller}>
        {(statement) => (
          <main ref={scroller} className={styles.page}>
            {children(statement, scroller)}
          </main>
        )}
      </ScreenBody>
    </PageFrame>
  );
}
