import { escaped, layout } from '../site/layout';
import { googleAccounts } from '../state/google_accounts';

const style = `
  body { background: #202124b3; }
  main { display: grid; min-height: 100dvh; align-content: center; padding: 20px; }
  .card { width: 100%; max-width: 360px; margin: 0 auto; padding: 24px 0 12px; border-radius: 12px;
    font-family: Roboto, sans-serif; }
  .card > h1, .card > p { margin: 0 24px; font: 500 20px/1.3 Roboto, sans-serif; }
  .card > p { margin: 6px 24px 16px; color: var(--soft); font-size: 14px; font-weight: 400; }
  button { display: flex; align-items: center; gap: 14px; width: 100%; min-height: 64px;
    padding: 8px 24px; border: 0; border-top: 1px solid var(--line); background: none; color: inherit;
    font: inherit; font-size: 15px; line-height: 1.35; text-align: left; cursor: pointer; }
  button:active { background: #0000000d; }
  button > span { min-width: 0; overflow-wrap: anywhere; }
  small { display: block; color: var(--soft); font-size: 13px; }
  i { display: grid; flex: none; place-content: center; width: 36px; height: 36px; border-radius: 50%;
    background: #7a4fa3; color: #fff; font-style: normal; }
  .cancel { justify-content: center; min-height: 52px; color: #1a62c5; font-weight: 500; }
`;

const script = `
  const answer = (google) => parent.postMessage({ google }, location.origin);
  document.onclick = ({ target }) => {
    const button = target.closest('button');
    if (button) answer(JSON.parse(button.value || 'null'));
  };
  document.onkeydown = ({ key }) => key === 'Escape' && answer(null);
`;

/** Stands where Google asks which account to go on with. */
export const googlePage = (): string =>
  layout({
    title: 'Google accounts',
    style,
    main: `<div class="card" role="dialog" aria-label="Choose an account">
      <h1>Choose an account</h1>
      <p>to continue to Vemra Style</p>
      ${googleAccounts
        .map(
          (account) => `<button value="${escaped(JSON.stringify(account))}">
            <i>${escaped(account.displayName[0] ?? '')}</i>
            <span>${escaped(account.displayName)}<small>${escaped(account.email)}</small></span>
          </button>`,
        )
        .join('')}
      <button class="cancel">Cancel</button>
    </div>`,
    footer: `<script>${script}</script>`,
  });
