import { RedeemableItems } from '@/shop/bag/redeemable_items';
import type { PageContext } from '@/core/navigation/page_context';
import { OFFLINE_TEXT } from '@/core/state/failure_texts';
import { whileBusy } from '@/core/state/loader';
import { CheckoutProvider } from '@/shop/checkout/checkout_provider';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { appModel } from '@/core/state/app_models';
import { PaymentPageTracking } from '@/shop/checkout/payment_page_tracking';
import { typedAmount } from '@/shop/country/prices';
import { known, onlyCapitalize } from '@/core/utils/texts';
import { customSnackBar } from '@/core/popups/toast';
import { requestOTP } from '@/screens/sheets/otp_sheet';
import { CustomPopup } from '@/screens/frame/custom_popup';
import { hideKeyBoard } from '@/platform/keyboard';
import { ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';

/**
 * Pays part of the order from a balance, or takes that back. The shop may first want to confirm the
 * shopper with a code; the amount is then sent once the code is verified.
 */
export async function redeemRemovePoints(
  context: PageContext,
  item: RedeemableItems,
  typed: string,
): Promise<void> {
  hideKeyBoard();
  const redeem = item.redeemedAmount === 0;
  // What is taken back may be a fraction, which nobody could have typed.
  const amount = redeem ? typedAmount(typed) : item.redeemedAmount;
  if (amount === 0) return;
  if (redeem && amount > item.balance) {
    customSnackBar('Enter an amount which is equal or less than your balance');
    return;
  }
  if (isCodeWanted()) await askForCode(context, item, typed);
  else await change(amount, redeem, kindOf(item));
}

const bag = () => appModel(ShoppingBagProv);

const isCodeWanted = () => bag().answer?.data?.redeemedOtpVerified === 0;

/** Turns "REDEEM FROM LOYALTY POINTS" into "loyalty points". */
const kindOf = (item: RedeemableItems) => RedeemableItems.nameOf(item).toLowerCase();

async function change(amount: number, redeem: boolean, kind: string): Promise<void> {
  const { error, data } = await whileBusy(async () => {
    const answer = await CheckoutProvider.redeemRemoveItems(amount, redeem, kind);
    // Without a connection the request was never sent, so nothing has changed.
    if (answer.error !== OFFLINE_TEXT) await bag().reprice();
    return answer;
  });
  customSnackBar(error ?? data?.message ?? 'Redeem Successfully');
}

async function askForCode(
  context: PageContext,
  item: RedeemableItems,
  typed: string,
): Promise<void> {
  const identifier = known(currentShopper.details?.email);
  if (!identifier) {
    customSnackBar('Please list your email into Profile Section');
    return;
  }
  const kind = kindOf(item);
  const name = onlyCapitalize(kind);
  const onVerified = async (sheet: PageContext) => {
    PaymentPageTracking.commonTrack('Redeem OTP Verified', name);
    sheet.close();
    CustomPopup.popup1Button(context, 'Note :', [`You VEMRA ${name} verified successfully`], 25);
    await bag().reprice();
    const same = bag().answer?.data?.redeemableItems?.find(({ title }) => title === item.title);
    if (same) await redeemRemovePoints(context, same, typed);
  };
  const otp = { intent: kind.replaceAll(' ', '_'), identifier, onVerified };
  await requestOTP(context, otp, `VEMRA ${name}`);
}
