import type { ReactNode, RefObject } from 'react';
import { useRef } from 'react';
import { NewAppBar } from '@/screens/frame/app_bar';
import { useBackHandler, usePageContext } from '@/core/navigation/page_context';
import { routeUntillHomeOrBackWillpop } from '@/shop/navigation/router';
import { ScreenBody } from '@/screens/frame/screen_body';
import { SafeAreaContBottomBar } from '@/core/widgets/safe_area';
import styles from './statement_page.module.css';
import type { Statement, WalletPointController } from './wallet_point_controller';

interface StatementPageProps {
  title: string;
  controller: WalletPointController;
  backToHome: boolean;
  /** Gets what scrolls, too: the histories can be long. */
  children: (statement: Statement, scroller: RefObject<HTMLElement | null>) => ReactNode;
}

/** The page of her wallet, and that of her points. */
export function StatementPage({ title, controller, backToHome, children }: StatementPageProps) {
  const context = usePageContext();
  const scroller = useRef<HTMLElement>(null);
  const back = () => void routeUntillHomeOrBackWillpop(context, backToHome);
  useBackHandler(back);
  return (
    <SafeAreaContBottomBar>
      <NewAppBar title={title} showWhatsapp={false} onTap={back} />
      <ScreenBody load={controller}>
        {(statement) => (
          <main ref={scroller} className={styles.page}>
            {children(statement, scroller)}
          </main>
        )}
      </ScreenBody>
    </SafeAreaContBottomBar>
  );
}
