import { escaped, layout } from '../site/layout';

const style = `
  :root { --bank: #12355b; --wash: #eef2f7; --rule: #d7dfe9; }
  body { background: var(--wash); font-family: Roboto, system-ui, sans-serif; }
  .bank { display: flex; align-items: center; gap: 12px; padding: 14px 20px; background: var(--bank);
    color: #fff; font-weight: 500; }
  .bank svg { width: 26px; height: 26px; flex: none; }
  .bank small { margin-left: auto; font-weight: 400; opacity: 0.8; }
  main { max-width: 440px; padding: 20px 16px 40px; }
  .slip { overflow: hidden; background: #fff; border: 1px solid var(--rule); border-radius: 12px; }
  .slip > * { margin: 0; padding: 16px 20px; }
  .slip > * + * { border-top: 1px solid var(--rule); }
  .slip p { color: var(--soft); font-size: 14px; }
  .slip strong { display: block; margin-top: 2px; color: var(--ink); font: 500 34px/1.2 Roboto, sans-serif; }
  .slip b { display: block; color: var(--ink); font-size: 16px; font-weight: 500; }
  .slip .less { background: #eaf6ee; color: #17663a; }
  form { display: grid; gap: 10px; margin-top: 20px; }
  button { min-height: 50px; padding: 8px 20px; border: 1px solid transparent; border-radius: 8px;
    font: inherit; font-weight: 500; cursor: pointer; }
  .pay { background: var(--bank); color: #fff; }
  .cancel { background: none; color: var(--bank); }
  details { margin-top: 12px; border: 1px dashed #a9b6c6; border-radius: 8px; font-size: 14px; }
  summary { padding: 13px 16px; color: var(--soft); font-weight: 400; }
  details div { display: grid; gap: 8px; padding: 0 12px 12px; }
  details button { min-height: 44px; border-color: var(--rule); background: #fff; color: var(--ink);
    font-weight: 400; text-align: left; }
  .note { margin: 20px 0 0; color: var(--soft); font-size: 13px; text-align: center; text-wrap: balance; }
  .wait { display: grid; place-content: center; justify-items: center; gap: 20px; min-height: 60dvh; text-align: center; }
  .wait p { max-width: 280px; margin: 0; text-wrap: balance; }
  .wait i { width: 44px; height: 44px; border: 4px solid var(--rule); border-top-color: var(--bank);
    border-radius: 50%; animation: turn 0.9s linear infinite; }
  [hidden] { display: none; }
  @keyframes turn { to { rotate: 1turn; } }
`;

const lock = `<svg viewBox="0 0 24 24" fill="none" stroke="currentColor" stroke-width="1.8" aria-hidden="true">
  <rect x="4.5" y="10.5" width="15" height="10" rx="2"/><path d="M8 10.5V7a4 4 0 0 1 8 0v3.5"/></svg>`;

const waiting = (text: string): string =>
  `<div class="wait" role="status"><i></i><p>${text}</p></div>`;

interface BankPage {
  bank: string;
  main: string;
  /** The order that the page names to the app; left out where the bank doesn't name it. */
  orderId?: number;
  script?: string;
}

/**
 * What the app can rely on in a bank's pages:
 * - Once the first has loaded, it names its order: it sends the text `{"order_id": 70101}` through
 *   `window.PaymentGatewayWindow.postMessage`. Where nobody has put that channel there and the page
 *   stands in a frame, the text goes to the window around it, as a message event.
 * - It needs no request header, since its address says whose payment it is, so that a frame can simply
 *   be given that address. In a frame it needs scripts, forms and its own origin.
 * - In the end it loads the address that the app waits for: see services/gateway.ts.
 */
function bankPage({ bank, main, orderId, script = '' }: BankPage): string {
  const message = JSON.stringify(JSON.stringify({ order_id: orderId }));
  const naming = `addEventListener('load', () => {
    const around = parent === window ? undefined : parent;
    if (window.PaymentGatewayWindow) PaymentGatewayWindow.postMessage(${message});
    else around?.postMessage(${message}, '*');
  });`;
  return layout({
    title: 'Payment',
    style,
    header: `<header class="bank">${lock}${escaped(bank)}<small>Secure payment</small></header>`,
    main,
    footer: `<script>${orderId === undefined ? '' : naming}${script}</script>`,
  });
}

/** After a tap, the page shows that it waits for the bank, and hides all its buttons. */
const waitingScript = `
  const show = (isWaiting) => {
    document.getElementById('slip').hidden = isWaiting;
    document.getElementById('wait').hidden = !isWaiting;
  };
  addEventListener('submit', () => setTimeout(show, 0, true));
  addEventListener('pageshow', () => show(false));
`;

interface Slip {
  bank: string;
  orderId: number;
  isNamed: boolean;
  account: string;
  /** With the currency. */
  price: string;
  /** What is taken off for paying now. */
  discount?: string;
  /** Where a button's answer goes. */
  addressOf(answer: string): string;
}

/** The bank asks whether it may take the money. */
export const slipPage = (slip: Slip): string =>
  bankPage({
    bank: slip.bank,
    orderId: slip.isNamed ? slip.orderId : undefined,
    main: `<div id="slip">
      <div class="slip">
        <p>You pay<strong>${escaped(slip.price)}</strong></p>
        ${slip.discount ? `<p class="less">${escaped(slip.discount)}</p>` : ''}
        <p>To<b>Vemra Style</b>Order ${slip.orderId}</p>
        <p>From<b>${escaped(slip.account)}</b></p>
      </div>
      <form method="post">
        <button class="pay" formaction="${slip.addressOf('pay')}">Pay ${escaped(slip.price)}</button>
        <button class="cancel" formaction="${slip.addressOf('cancel')}">Cancel payment</button>
        <details>
          <summary>What else the sandbox’s bank can do</summary>
          <div>
            <button formaction="${slip.addressOf('decline')}">Decline the payment</button>
            <button formaction="${slip.addressOf('pay-early')}">Pay, and return before the shop knows</button>
            <button formaction="${slip.addressOf('pay-silent')}">Pay, and never return</button>
            <button formaction="${slip.addressOf('hang')}">Take nothing, and never return</button>
          </div>
        </details>
      </form>
      <p class="note">This page takes no real money.</p>
    </div>
    <div id="wait" hidden>${waiting('Talking to your bank. Please don’t close this page or go back.')}</div>`,
    script: waitingScript,
  });

/** Says why nothing can be paid here, and leads back. */
export const noticePage = (bank: string, text: string, back: string): string =>
  bankPage({
    bank,
    main: `<div class="wait">
      <p>${escaped(text)}</p>
      <form action="${back}"><button class="pay">Back to Vemra</button></form>
    </div>`,
  });

/** Stands for a moment between the bank and the app. */
export const returnPage = (bank: string, text: string): string =>
  bankPage({ bank, main: waiting(escaped(text)) });
