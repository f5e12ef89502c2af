import { navigation } from '../site/layout';

const links: [label: string, path: string][] = [
  ['Switches', '/sandbox'],
  ['Events', '/sandbox/events'],
  ['Mail', '/sandbox/mail'],
  ['Open the app', '/'],
];

export const steeringHeader = (current: string): string => `<header class="site">
  <a class="brand" href="/sandbox">VEMRA</a>
  ${navigation(links, current)}
</header>`;

export const steeringStyle = `
  main { max-width: 1080px; padding-top: 24px; }
  label { display: grid; gap: 4px; font-size: 14px; color: var(--soft); }
  input, select, textarea { font: inherit; font-size: 16px; color: var(--ink); background: #fff;
    width: 100%; min-height: 44px; padding: 8px 12px; border: 1px solid var(--line); border-radius: 4px; }
  textarea, code { font-family: ui-monospace, Menlo, monospace; font-size: 14px; }
  button { font: inherit; font-weight: 500; min-height: 44px; padding: 8px 20px; border-radius: 4px;
    border: 1px solid var(--red); background: var(--red); color: #fff; cursor: pointer; }
  button.quiet { background: none; color: var(--red); }
`;
