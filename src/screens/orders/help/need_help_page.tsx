/*
 * Loads the help topics and lists them as buttons. ScreenLoad runs fetchFaq, ScreenBody passes its
 * answer to the list, and a tapped topic hands its questions to the next page, which needs no
 * request of its own for them.
 */
import { FaqModel } from '@/shop/orders/faq_model';
import { PageFrame } from '@/screens/frame/page_frame';
import { usePageContext } from '@/core/navigation/page_context';
import { NeedHelpQAPage } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { MyOrderProvider } from '@/shop/orders/my_order_provider';
import type { Answer } from '@/core/state/failure_texts';
import { ScreenLoad } from '@/core/state/screen_load';
import { useOwnModel } from '@/core/state/use_model';
import { ScreenBody } from '@/screens/frame/screen_body';
import { Icon } from '@/core/widgets/icon';
import { commonImages } from '@/images/common';
import styles from './need_help_page.module.css';

/** The topics on which shoppers need help with their orders. */
export default function NeedHelpPage() {
  const context = usePageContext();
  // No patience is given here, unlike for the order details, so the default of ScreenLoad applies.
  const faq = useOwnModel(() => new ScreenLoad(fetchFaq));
  // The defaults keep a topic without a name or questions from breaking the list. The name may be
  // missing, so the index serves as key.
  return (
    <PageFrame title="Help Topics" showWhatsapp={false}>
      <ScreenBody load={faq}>
        {({ data = [] }) => (
          <main className={styles.page}>
            <ul>
              {data.map(({ activity = '', qA: qaList = [] }, index) => (
                <li key={index}>
                  <button
                    type="button"
                    onClick={() => void routePushTo(context, NeedHelpQAPage({ activity, qaList }))}
                  >
                    {activity}
                    <Icon src={commonImages.arrowLeft} height={18} tint="var(--text-quiet)" />
                  </button>
                </li>
              ))}
            </ul>
          </main>
        )}
      </ScreenBody>
    </PageFrame>
  );
}

async function fetchFaq(): Promise<FaqModel & Answer> {
  const faq = await MyOrderProvider.fetchFaq();
  // Missing data becomes a failure with its own text. An empty array is still data and passes,
  // giving a list without topics.
  return faq.data ? faq : { error: 'FAQ Not Found', errorState: 'refused' };
}
