import { layout } from '../site/layout';
import { steeringHeader, steeringStyle } from './frame';

const style = `${steeringStyle}
  .bar { position: sticky; top: 0; z-index: 1; display: flex; flex-wrap: wrap; gap: 12px 32px;
    padding: 12px 0; background: var(--ivory); border-bottom: 1px solid var(--line); }
  .bar > * { display: flex; flex: 1 1 280px; gap: 12px; }
  .bar > form { flex: 2 1 420px; }
  .bar input { flex: 1; min-width: 0; }
  ol { list-style: none; padding: 0; }
  ol li { border-bottom: 1px solid var(--line); }
  ol summary { display: grid; grid-template-columns: 84px minmax(90px, 180px) 1fr; gap: 12px;
    padding: 10px 0; font-weight: 400; align-items: baseline; }
  ol summary::-webkit-details-marker { display: none; }
  ol details { border: 0; }
  time { color: var(--soft); font-size: 13px; font-variant-numeric: tabular-nums; }
  .client { color: var(--red); font-size: 14px; overflow-wrap: anywhere; }
  .call { overflow-wrap: anywhere; }
  pre { margin: 0 0 14px; padding: 14px; overflow: auto; max-height: 60vh; background: #fff;
    border: 1px solid var(--line); border-radius: 4px; font: 13px/1.5 ui-monospace, Menlo, monospace; }
  .tabs { display: flex; gap: 24px; margin: 16px 0 0; }
  .tabs button { padding: 0 0 8px; border: 0; border-radius: 0; background: none; color: var(--soft); }
  .tabs [aria-selected=true] { color: var(--ink); box-shadow: 0 2px var(--red); }
  #empty { padding: 48px 0; text-align: center; color: var(--soft); }
  @media (max-width: 560px) {
    .bar { position: static; }
    .bar button { padding: 8px 12px; white-space: nowrap; }
    ol summary { grid-template-columns: 76px 1fr; }
    .call { grid-column: 1 / -1; }
  }
`;

/** The app tells its events to every tab of the browser; what has reached the services is asked for. */
const script = `
  const channel = new BroadcastChannel('vemra-events');
  const [sent, arrived] = document.querySelectorAll('ol');
  const tabs = [...document.querySelectorAll('[role=tab]')];
  const filter = document.getElementById('filter');
  const empty = document.getElementById('empty');
  const known = new Set();

  const titleOf = (args) => {
    const texts = [args].flat(2).flatMap((value) =>
      value && typeof value === 'object' ? Object.values(value) : [value]);
    return texts.find((value) => typeof value === 'string' && value) ?? '';
  };
  const element = (name, text, className = '') =>
    Object.assign(document.createElement(name), { textContent: text, className });
  const matches = (item) => item.textContent.toLowerCase().includes(filter.value.toLowerCase());

  const refresh = () => {
    const list = sent.hidden ? arrived : sent;
    for (const item of list.children) item.hidden = !matches(item);
    empty.hidden = list.childElementCount > 0;
  };

  function show(list, { client, call, args, at }) {
    const details = JSON.stringify(args, null, 2) ?? 'No details';
    const key = [list.id, client, call, at, details].join();
    if (known.has(key)) return;
    known.add(key);
    const item = document.createElement('li');
    const fold = document.createElement('details');
    const summary = document.createElement('summary');
    const title = titleOf(args);
    summary.append(
      element('time', new Date(at).toLocaleTimeString('en-GB')),
      element('span', client, 'client'),
      element('span', title ? call + ' · ' + title : call, 'call'),
    );
    fold.append(summary, element('pre', details));
    item.append(fold);
    list.prepend(item);
    refresh();
  }

  const messageFor = (url) => ({
    campaignId: crypto.randomUUID(),
    isClicked: false,
    receivedTime: new Date().toISOString(),
    payload: { gcm_title: 'A message from the sandbox', gcm_alert: url, gcm_webUrl: url },
  });

  channel.onmessage = ({ data }) => {
    if (data?.client) show(sent, data);
  };
  channel.postMessage({ ask: 'replay' });

  async function fetchArrivals() {
    if (!arrived.hidden) {
      for (const arrival of await (await fetch('/sandbox/arrivals')).json()) show(arrived, arrival);
    }
    setTimeout(fetchArrivals, 2000);
  }
  void fetchArrivals();

  for (const tab of tabs) {
    tab.onclick = () => {
      for (const other of tabs) {
        other.ariaSelected = other === tab;
        document.getElementById(other.getAttribute('aria-controls')).hidden = other !== tab;
      }
      refresh();
    };
  }
  filter.oninput = refresh;
  document.getElementById('clear').onclick = () => {
    (sent.hidden ? arrived : sent).replaceChildren();
    refresh();
  };
  document.getElementById('link').onsubmit = (event) => {
    event.preventDefault();
    const url = new FormData(event.target).get('url');
    channel.postMessage(event.submitter.value === 'push' ? { pushMessage: messageFor(url) } : { openLink: url });
  };
`;

const links = [
  '/collection/women',
  '/devika-arul/emerald-silk-saree/100118',
  '/wedding',
  '/user/wishlist',
  '/user/my-orders?order_id=70001&order_detail_id=1',
  '/reset-password?id=41027&key=expired',
];

export const eventsPage = (): string =>
  layout({
    title: 'Events',
    style,
    header: steeringHeader('/sandbox/events'),
    main: `
      <h1>What the app tells</h1>
      <p class="lead">Every event of the app in this browser, as it happens. Keep this page open beside it.</p>
      <div class="bar">
        <div>
          <input id="filter" type="search" placeholder="Filter" aria-label="Filter the events">
          <button id="clear" class="quiet">Clear</button>
        </div>
        <form id="link">
          <input name="url" list="links" required placeholder="A link to open in the app" aria-label="A link to open in the app">
          <datalist id="links">${links.map((link) => `<option value="${link}">`).join('')}</datalist>
          <button value="open">Open</button>
          <button value="push" class="quiet" title="Push it to the app as a message">To inbox</button>
        </form>
      </div>
      <div class="tabs" role="tablist">
        <button role="tab" aria-selected="true" aria-controls="sent">Told by the app</button>
        <button role="tab" aria-selected="false" aria-controls="arrived">Arrived at the services</button>
      </div>
      <ol id="sent" reversed></ol>
      <ol id="arrived" reversed hidden></ol>
      <p id="empty">Nothing yet. Open the app in another tab.</p>`,
    footer: `<script>${script}</script>`,
  });
