import { escaped, layout } from '../site/layout';
import { EXPIRED_KEY, resetLinkOf } from '../state/reset_links';
import type { Mail, World } from '../state/world';
import { steeringHeader, steeringStyle } from './frame';

const style = `${steeringStyle}
  .mail { display: flex; flex-wrap: wrap; align-items: center; gap: 8px 16px; padding: 14px 0;
    border-bottom: 1px solid var(--line); }
  .mail > span { flex: 1; min-width: 200px; overflow-wrap: anywhere; }
  .mail small { display: block; color: var(--soft); }
  .mail strong { font: 500 22px/1 ui-monospace, Menlo, monospace; letter-spacing: 0.15em; }
`;

const script = `
  const channel = new BroadcastChannel('vemra-events');
  document.onclick = ({ target: { dataset } }) =>
    dataset.link && channel.postMessage({ openLink: location.origin + dataset.link });
`;

const row = ({ to, subject, code, link }: Mail): string => `<li class="mail">
  <span>${escaped(subject)}<small>${escaped(to)}</small></span>
  ${code ? `<strong>${escaped(code)}</strong>` : ''}
  ${link ? `<button class="quiet" data-link="${escaped(link)}">Open in the app</button>` : ''}
</li>`;

/** The mail that the shop has "sent", with one of last month at the end. */
export function mailPage({ mails, shoppers }: World): string {
  const [asha] = shoppers;
  const old = asha && {
    to: asha.email,
    subject: 'Set a new password (sent last month)',
    link: resetLinkOf(asha, EXPIRED_KEY),
  };
  return layout({
    title: 'Mail',
    style,
    header: steeringHeader('/sandbox/mail'),
    main: `
      <h1>What the shop has mailed</h1>
      <p class="lead">No mail leaves the sandbox. Links open in the app that runs in another tab.</p>
      <ol class="card" style="list-style:none">${[...mails, ...(old ? [old] : [])].map(row).join('')}</ol>`,
    footer: `<script>${script}</script>`,
  });
}
