/*
 * Draws the wallet page: two balances, a tabbed history and a way to add a gift card.
 * StatementPage works with the controller and hands the statement to Wallet, which splits it into
 * cards and tabs. A gift card is asked for by the button or by the link that opened the page, and
 * both ways lead through askForCard to the same sheet. That sheet gets the controller's load, so
 * the form can refresh the balances behind it.
 */
import { money, priceTag } from '@/shop/country/money';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { useOwnModel } from '@/core/state/use_model';
import { usePageLife } from '@/core/state/use_page_life';
import { track } from '@/shop/tracking/track';
import { whenIdle } from '@/core/utils/idle';
import { displayPrice } from '@/shop/country/prices';
import { AddGiftCardForm } from './add_gift_card_form';
import { loadSheets, openSheet } from '@/screens/sheets/open_sheet';
import { StatementPage, type HistoryPlace } from './statement_page';
import styles from './vemra_wallet.module.css';
import { WalletCreditLoyaltyContainer } from './wallet_credit_loyalty_container';
import { WalletCreditTable } from './wallet_credit_table';
import { balanceIn, WalletPointController, type Statement } from './wallet_point_controller';

const GIFT_CARD = 'Add Gift Card Details';

interface VemraWalletProps {
  /**
   * Also decides whether gcNo counts at all: without a deep link the number is ignored.
   */
  fromDeepLink?: boolean;
  /** The number of a gift card from the link that opened the page; "0" means none. */
  gcNo?: string;
}

/** The shopper's wallet and credit: refunds, promotions and gift cards. */
export default function VemraWallet({ fromDeepLink = false, gcNo }: VemraWalletProps) {
  const context = usePageContext();
  // This one controller serves both the page and the gift card sheet, so loading from the sheet
  // updates the statement shown here.
  const wallet = useOwnModel(() => new WalletPointController(context));
  usePageLife(() => whenIdle(loadSheets));
  // The number is tested as a number but passed on as text, so "0012" keeps its zeros. A missing
  // number or one with letters becomes NaN, fails the test and opens no sheet.
  return (
    <StatementPage
      title="Vemra Wallet / Gifts / Credits"
      screenView="Vemra Wallet"
      controller={wallet}
      backToHome={fromDeepLink}
    >
      {(statement, history) => (
        <Wallet
          statement={statement}
          history={history}
          linkedCard={fromDeepLink && Number(gcNo) > 0 ? gcNo : undefined}
          askForCard={(number) => void showGiftCardPrompt(context, wallet, number)}
        />
      )}
    </StatementPage>
  );
}

interface WalletProps {
  statement: Statement;
  history: HistoryPlace;
  linkedCard?: string;
  /**
   * Called with a number for a linked card, and without one from the button.
   */
  askForCard: (number?: string) => void;
}

function Wallet({ statement, history, linkedCard, askForCard }: WalletProps) {
  // Runs with the life of Wallet, not of the whole page, so the sheet for a linked card waits
  // until there is a statement to draw.
  usePageLife(() => {
    if (!linkedCard) return;
    track('Add Gift Card Clicked', 'Wallet', '');
    askForCard(linkedCard);
  });
  const { giftCardBalance, walletTransactions, creditTransactions } = statement;
  // A missing gift balance counts as 0. Unlike the two balances below, this one is converted: 1200
  // at a rate of 80 shows as $15.
  const gift = priceTag(displayPrice(String(giftCardBalance ?? 0)));
  // A failed history replaces only the table, and the balances stay. The button wraps askForCard
  // in a function of its own, since otherwise the click event would arrive as the card's number.
  return (
    <>
      <WalletCreditLoyaltyContainer
        title="Vemra Wallet"
        amount={money(balanceIn(statement, 'wallet'))}
        message="Vemra Wallet refers to the credit that you receive in case of a cancellation or return."
      />
      <WalletCreditLoyaltyContainer
        title="Vemra Credit"
        amount={money(balanceIn(statement, 'credit'))}
        message="Vemra Credit refers to credit in your account that is earned through a marketing promotion."
        addtoSomething={
          <button type="button" className={styles.add} onClick={() => askForCard()}>
            + Add Gift Card
          </button>
        }
      />
      {history.failure ?? (
        <WalletCreditTable
          heading="Transaction History"
          scroller={history.scroller}
          tabs={[
            { title: 'Vemra Wallet', transactions: walletTransactions },
            {
              title: `Vemra Credit ${gift && `(Gift: ${gift})`}`,
              transactions: creditTransactions,
            },
          ]}
        />
      )}
      <WalletCreditLoyaltyContainer
        title="How to redeem wallet"
        message="Vemra Wallet and Vemra Credit can be redeemed at the time of purchase in the checkout."
        showShadow={false}
      />
    </>
  );
}

function showGiftCardPrompt(
  context: PageContext,
  wallet: WalletPointController,
  number?: string,
): Promise<void> {
  // The load method is handed over detached from the wallet, so it must work without being called
  // on it.
  const body = <WalletAddGiftCard number={number} loadCredit={wallet.load} />;
  return openSheet(context, (sheets) => sheets.vemraCommon(context, body, GIFT_CARD));
}

interface WalletAddGiftCardProps {
  number?: string;
  loadCredit: () => Promise<void>;
}

function WalletAddGiftCard({ number, loadCredit }: WalletAddGiftCardProps) {
  // Taken inside the sheet's content, not handed in from the page, because close() is meant for
  // the sheet once a card is added.
  const sheet = usePageContext();
  return (
    <div className={styles.giftCard}>
      <AddGiftCardForm
        place="Wallet"
        number={number}
        loadCredit={loadCredit}
        onAdded={() => sheet.close()}
      />
    </div>
  );
}
