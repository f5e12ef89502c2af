/*
 * Draws the loyalty page from a single statement. The page makes a controller in its loyalty mode
 * and hands it to StatementPage, which calls the function inside it with the statement and with
 * what the history needs: a scroller and a possible failure. The balance card and the redeeming
 * steps are drawn in every such call, while the table, the ledger note and the tier changes depend
 * on the transactions.
 */
import type { Points } from '@/shop/account/points_list';
import { money } from '@/shop/country/money';
import { usePageContext } from '@/core/navigation/page_context';
import { ContactUs } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { useOwnModel } from '@/core/state/use_model';
import { known } from '@/core/utils/texts';
import { loyaltyTerms } from '@/shop/navigation/site_pages';
import { StatementPage } from './statement_page';
import { WalletCreditLoyaltyContainer } from './wallet_credit_loyalty_container';
import { WalletCreditTable } from './wallet_credit_table';
import { WalletPointController, writtenBalance } from './wallet_point_controller';
import { HowPoints } from './how_points';
import { TeirChangeHistory } from './teir_change_history';
import { TierBadge } from './tier_badge';
import styles from './vemra_loyalty_page.module.css';

/**
 * Names the page, the card and the tracked screen view alike, so a new wording here also changes
 * what is passed as the screen view.
 */
const TITLE = 'Vemra Loyalty Points';

/** The shopper's loyalty points, their value, and her tier. */
export default function VemraLoyaltyPage({ fromDeepLink = false }: { fromDeepLink?: boolean }) {
  const context = usePageContext();
  // The second argument makes the controller ask for loyalty points and their history instead of
  // the wallet and the credit.
  const points = useOwnModel(() => new WalletPointController(context, true));
  const openTerms = () => void routePushTo(context, loyaltyTerms('Loyalty and Referral T&C'));
  // Only the first bucket counts here; missing or empty buckets leave the balance undefined, which
  // worthOf accepts. Tier changes sit inside the check for transactions, so a shopper with tier
  // changes but no transactions sees neither.
  return (
    <StatementPage title={TITLE} screenView={TITLE} controller={points} backToHome={fromDeepLink}>
      {({ buckets: [balance] = [], currentTier, ...statement }, { scroller, failure }) => (
        <>
          <WalletCreditLoyaltyContainer
            title={TITLE}
            amountEquivalent={known(balance?.loyaltyPoints)}
            tier={<TierBadge currentTier={currentTier} />}
            amount={worthOf(balance)}
            message="On every purchase (loyalty points @ 10% to be added after successful delivery)."
            onTncTap={openTerms}
          />
          {failure}
          {!!statement.transactionHistory?.length && (
            <>
              <WalletCreditTable
                isLoyalty
                scroller={scroller}
                tabs={[
                  {
                    title: 'Loyalty Points Redemption History',
                    transactions: statement.transactionHistory,
                  },
                ]}
              />
              <LedgerNote />
              {!!statement.tierChangeHistory?.length && (
                <TeirChangeHistory changes={statement.tierChangeHistory} />
              )}
            </>
          )}
          <HowToRedeem />
        </>
      )}
    </StatementPage>
  );
}

/** Without points, that is nothing; but points may also come without it. */
function worthOf({ loyaltyPoints, loyaltyCurrencyEquivalent: worth }: Partial<Points> = {}) {
  // Points without a known worth give undefined, and the card then leaves the amount out instead
  // of showing a misleading zero. In the other cases the worth is written as money, even if the
  // points are missing.
  return known(loyaltyPoints) && !known(worth) ? undefined : money(writtenBalance(worth));
}

/**
 * Stands directly below the table, so it too is drawn only if there are transactions.
 */
function LedgerNote() {
  const context = usePageContext();
  const contactUs = () => void routePushTo(context, ContactUs({ title: 'Contact Us' }));
  return (
    <p className={styles.note}>
      <b>Note: </b>
      The ledger for loyalty points is from 16/05/23. Please{' '}
      <button type="button" onClick={contactUs}>
        Contact Us
      </button>
      . If you need the past ledger. The loyalty point balance is based on all your transactions on
      Vemra.
    </p>
  );
}

/**
 * The rates are fixed texts, not taken from the statement: spending 10,000 units earns 1000
 * points, which redeem for 100 units.
 */
const HowToRedeem = () => (
  <div className={styles.box}>
    <WalletCreditLoyaltyContainer
      title="How to redeem Vemra Loyalty Points"
      bottomWidget={
        <div className={styles.steps}>
          <HowPoints
            step={1}
            title="Points for every purchase."
            text="Earn reward points every time you make a purchase. 10 currency units at the time of purchase = 1 Loyalty Points"
          />
          <HowPoints
            step={2}
            title="Redeem reward"
            text="1000 Loyalty Points = 100 Currency units that can be redeemed at the time of purchase in checkout"
          />
        </div>
      }
    />
  </div>
);
