/*
 * Creates one PaymentVisit for the payment in the page's props and draws whatever its state calls
 * for. The visit gets the payment data, a set of callbacks and the connectivity state. The web
 * view reports to it what the gateway's page does, and the back button goes to it as well. Its
 * flags choose between the checking screen, an error page and the gateway's page, and its
 * callbacks lead on to the confirmation, the failure message, the home page or the orders.
 */
import { use } from 'react';
import { AppConfig } from '@/shop/config/app_config';
import { useBackHandler, usePageContext } from '@/core/navigation/page_context';
import { OrderPage, type PaymentWebViewProps } from '@/shop/navigation/pages';
import { routePushUntill, routeUntillHome } from '@/shop/navigation/router';
import { ConnectivityProvider } from '@/core/state/connectivity';
import { useModel, useOwnModel } from '@/core/state/use_model';
import { OrderTracking } from '@/shop/checkout/order_tracking';
import { useScreenView } from '@/screens/frame/use_screen_view';
import { customSnackBar } from '@/core/popups/toast';
import { ErrorPage } from '@/screens/frame/error_page';
import { VemraButtons } from '@/core/widgets/buttons';
import { Loader } from '@/core/widgets/loader';
import { confirmOrder } from '../order_news';
import { paymentFailure } from './payment_failure';
import { PaymentVisit } from './payment_visit';
import styles from './payment_webview.module.css';
import { WebPageView } from '@/screens/shell/web_page_view';

/** Shows the gateway's page, until the shop has said whether the payment has worked. */
export default function PaymentWebView(props: PaymentWebViewProps) {
  const visit = usePaymentVisit(props);
  useBackHandler(() => visit.back());
  useScreenView('Payment Screen');
  return (
    <div className={styles.page}>
      <Content visit={visit} url={props.url} />
    </div>
  );
}

/**
 * The opener's context and the retry stay out of the payment data, because they concern the page
 * below this one and are needed after a failure.
 */
function usePaymentVisit({ openerContext, onRetry, ...payment }: PaymentWebViewProps) {
  const context = usePageContext();
  const connectivity = use(ConnectivityProvider);
  const create = () =>
    new PaymentVisit(
      payment,
      {
        confirmed: (order) => confirmOrder(context.navigator, order),
        failed(reason) {
          customSnackBar(reason);
          OrderTracking.orderFailure(payment.mode ?? 'NA');
          // This page closes before the failure is shown. OrderPlacement ignores taps until the
          // bank's page has closed, so a retry from a page still open would do nothing. The
          // failure therefore gets the opener's context, not this one.
          context.close();
          paymentFailure(openerContext, onRetry);
        },
        left: () => context.close(),
        postponed(to) {
          if (to === 'home') routeUntillHome(context);
          else void routePushUntill(context, OrderPage());
        },
      },
      connectivity,
    );
  return useModel(useOwnModel(create));
}

function Content({ visit, url }: { visit: PaymentVisit; url: string }) {
  const { isChecking, isOffline, hasFailed, isPayPal, round } = visit;
  // Checking comes before the offline case on purpose: if both are true, the shopper sees the
  // checking screen with its own offline text, not the general error page.
  if (isChecking) return <Checking visit={visit} />;
  if (isOffline) return <ErrorPage state="offline" />;
  // The method is handed over without its visit, so it has to work when called on its own. The
  // same holds for viewOrders below.
  if (hasFailed) return <ErrorPage state="failed" onRetry={visit.openAgain} />;
  // React mounts a fresh web view when round changes, as it is the key. PayPal brings a whole
  // address and gets neither headers nor channel; otherwise the url is a path, so '/upi' becomes
  // the order base followed by /checkout/order/upi.
  return (
    <WebPageView
      key={round}
      address={isPayPal ? url : `${AppConfig.orderBaseUrl}/checkout/order${url}`}
      title="Payment"
      withHeaders={!isPayPal}
      channel={isPayPal ? undefined : 'PaymentGatewayWindow'}
      isBank
      isLoading={visit.isLoading}
      started={(address) => visit.started(address)}
      finished={(address) => visit.finished(address)}
      failed={(address) => visit.failed(address)}
      posted={(message) => visit.posted(message)}
    />
  );
}

/**
 * Offline outranks slow for the text, but not for the button: if both are true, she reads the
 * offline line and can still go to her orders.
 */
function Checking({ visit: { isOffline, isSlow, viewOrders } }: { visit: PaymentVisit }) {
  return (
    <main className={styles.checking} role="status">
      <Loader />
      <h1>Checking your payment</h1>
      {isOffline && <p>You are offline. We ask as soon as the connection is back.</p>}
      {!isOffline && !isSlow && <p>This takes a moment. Please don’t pay again.</p>}
      {!isOffline && isSlow && (
        <p>
          We don’t know yet whether your order was placed. You needn’t wait here: we tell you as
          soon as we know.
        </p>
      )}
      {isSlow && <VemraButtons label="MY ORDERS" kind="outlined" onTap={viewOrders} />}
    </main>
  );
}
