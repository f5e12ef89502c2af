import { written } from '../data/catalogue/prices';
import { countries } from '../data/countries';
import { reasons, usualReason } from '../data/refusals';
import { escaped, layout } from '../site/layout';
import { ONE_TIME_CODE } from '../state/one_time_codes';
import { stages } from '../state/purchase';
import { EVERY_SERVICE } from '../state/switches';
import type { World } from '../state/world';
import { steeringHeader, steeringStyle } from './frame';

const style = `${steeringStyle}
  .grid { display: grid; gap: 16px; grid-template-columns: repeat(auto-fit, minmax(300px, 1fr)); }
  .grid .card { margin: 0; }
  form { display: grid; gap: 12px; }
  .check { display: flex; gap: 10px; align-items: center; min-height: 44px; }
  .check input { width: 20px; height: 20px; accent-color: var(--red); }
  .row { display: flex; align-items: center; gap: 12px; padding: 8px 0;
    border-bottom: 1px solid var(--line); }
  .row > span { flex: 1; min-width: 0; overflow-wrap: anywhere; }
  .row > span + span { flex: none; }
  .on { border-color: var(--red); box-shadow: inset 0 3px var(--red); }
  .end { margin-top: 24px; }
  .after { margin: 16px 0 0; }
  .hint { color: var(--soft); font-size: 14px; }
  output { position: fixed; left: 50%; bottom: 24px; transform: translateX(-50%); padding: 12px 20px;
    width: max-content; max-width: calc(100vw - 40px); border-radius: 22px; background: var(--ink); color: #fff; font-size: 14px; opacity: 0;
    transition: opacity 0.2s; pointer-events: none; }
  output.shown { opacity: 1; }
`;

/** Forms send the switch that they are named after; buttons send what they carry. */
const script = `
  const note = document.querySelector('output');
  async function send(change) {
    const answer = await fetch('/sandbox/switches', { method: 'POST', body: JSON.stringify(change) });
    note.textContent = answer.ok ? 'Done' : (await answer.json()).message;
    note.className = 'shown';
    setTimeout(() => (note.className = ''), 1600);
    const fresh = new DOMParser().parseFromString(await (await fetch(location)).text(), 'text/html');
    document.querySelector('main').replaceWith(fresh.querySelector('main'));
  }
  const read = {
    slow: (d) => (Number(d.ms) ? { ms: Number(d.ms), path: d.path } : null),
    fail: (d) => (d.status ? { status: Number(d.status), html: d.html === 'on', path: d.path } : null),
    refuse: (d) => (d.code ? { code: Number(d.code), message: d.message, path: d.path } : null),
    lose: (d) => (Number(d.times) ? { times: Number(d.times), path: d.path } : null),
    parcels: (d) => d.stage,
    checkout: (d) => ({ blocked: d.blocked === 'on', prepaidOffers: d.prepaidOffers === 'on',
      silentBank: d.silentBank === 'on', paymentGroups: d.paymentGroups || null }),
    place: (d) => ({ location: Number(d.location), country: Number(d.country),
      rate: d.rate === '' ? null : Number(d.rate) }),
    app: (d) => ({ maintenance: d.maintenance === 'on', remote: JSON.parse(d.remote || '{}') }),
  };
  document.addEventListener('submit', (event) => {
    event.preventDefault();
    const { id } = event.target;
    try {
      const value = read[id](Object.fromEntries(new FormData(event.target)));
      send(['slow', 'fail', 'refuse', 'lose', 'parcels'].includes(id) ? { [id]: value } : value);
    } catch {
      note.textContent = 'The values must be JSON, as {"landing_cache": true}';
      note.className = 'shown';
    }
  });
  document.addEventListener('click', (event) => {
    const change = event.target.closest('[data-send]')?.dataset.send;
    if (change) send(JSON.parse(change));
  });
`;

export const switchesPage = (world: World): string =>
  layout({
    title: 'Sandbox',
    style,
    header: steeringHeader('/sandbox'),
    main: `
      <h1>Make it misbehave</h1>
      <p class="lead">This shop is a stand-in. Everything here changes it at once, and only until it restarts.</p>
      <div class="grid">${[people, sessions, orders, giftCards, checkout, slow, fail, refuse, lose, place, app].map((card) => card(world)).join('')}</div>
      <datalist id="paths">${options(paths, undefined)}</datalist>
      <p class="end"><button class="quiet" data-send='{"reset":true}'>Put everything back</button></p>`,
    footer: `<output role="status"></output><script>${script}</script>`,
  });

const card = (title: string, on: boolean, body: string): string =>
  `<section class="card${on ? ' on' : ''}"><h2>${title}</h2>${body}</section>`;

const people = ({ shoppers }: World): string =>
  card(
    'People',
    false,
    `${shoppers
      .map(
        ({ name, email, password }) =>
          `<div class="row"><span>${escaped(name || email)}<br><code>${escaped(email)}</code><br><code>${escaped(password) || 'by Google'}</code></span></div>`,
      )
      .join('')}
    <p class="hint after">Every one-time code is <code>${ONE_TIME_CODE}</code>.</p>`,
  );

const sessions = ({ openSessions }: World): string =>
  card(
    'Sessions',
    false,
    `<p class="hint">${openSessions.length ? 'A session that ends here is refused with its next request.' : 'Nobody has opened the app yet.'}</p>
    ${openSessions
      .slice(-6)
      .reverse()
      .map(
        ({ trailId, shopper }) =>
          `<div class="row"><span>${escaped(shopper.email || 'Guest')}<br><code>${trailId.slice(0, 8)}</code></span>
          <button class="quiet" data-send='{"endSession":"${trailId}"}'>End</button></div>`,
      )
      .join('')}
    ${openSessions.length > 1 ? `<p class="after"><button data-send='{"endSession":"all"}'>End all ${openSessions.length}</button></p>` : ''}`,
  );

const pathField = (filter: { path: string } | null, usual = EVERY_SERVICE): string =>
  `<label>Where the path contains<input name="path" value="${escaped(filter?.path ?? usual)}" placeholder="everywhere" list="paths"></label>`;

const paths: [path: string, what: string][] = [
  [EVERY_SERVICE, 'Every service'],
  ['/summary', 'The bag’s sums'],
  ['/payment-options', 'The ways to pay'],
  ['/checkout/order/cod', 'Ordering, paid on delivery'],
  ['/checkout/order/vemrapayment', 'Ordering, paid from her balances'],
  ['/checkout/order/gateway', 'Opening a bank’s page'],
  ['/order-acknowledgement', 'Whether an order stands'],
  ['/user/orders', 'What she has ordered'],
  ['/search_by_image', 'Searching by photo'],
  ['/get_size_recommendation', 'The size finder'],
];

const giftCards = ({ giftCards: cards }: World): string =>
  card(
    'Gift cards',
    false,
    cards
      .map(
        ({ number, pin, rupees, isUsed }) =>
          `<div class="row"><span><code>${number}</code><br>PIN <code>${pin}</code></span><span>${isUsed ? 'used' : `₹ ${written(rupees)}`}</span></div>`,
      )
      .join(''),
  );

const slow = ({ switches }: World): string =>
  card(
    'Slow',
    switches.slow !== null,
    `<form id="slow">
      <label>Milliseconds<input name="ms" type="number" min="0" max="600000" step="100" value="${switches.slow?.ms ?? 0}"></label>
      ${pathField(switches.slow)}
      <button>Apply</button>
    </form>`,
  );

const failures: [status: string, label: string][] = [
  ['', 'No, all is well'],
  ['400', '400 Bad request'],
  ['403', '403 Session over'],
  ['404', '404 Not found'],
  ['429', '429 Too many requests'],
  ['500', '500 Fault'],
  ['503', '503 Unavailable'],
  ['200', '200, as if all were well'],
];

const options = (entries: [value: string | number, label: string][], chosen: unknown): string =>
  entries
    .map(
      ([value, label]) =>
        `<option value="${value}"${String(value) === String(chosen) ? ' selected' : ''}>${label}</option>`,
    )
    .join('');

const fail = ({ switches }: World): string =>
  card(
    'Broken',
    switches.fail !== null,
    `<form id="fail">
      <label>Answer with<select name="status">${options(failures, switches.fail?.status ?? '')}</select></label>
      ${pathField(switches.fail)}
      <label class="check"><input type="checkbox" name="html"${switches.fail?.html ? ' checked' : ''}> as an HTML page</label>
      <button>Apply</button>
    </form>`,
  );

const refuse = ({ switches }: World): string => {
  const { code = '', message = '' } = switches.refuse ?? {};
  const ownWords = message === usualReason(Number(code)) ? '' : message;
  return card(
    'Declined',
    switches.refuse !== null,
    `<form id="refuse">
      <label>Because<select name="code">${options([['', 'Nothing is declined'], ...reasons], code)}</select></label>
      <label>In these words<input name="message" value="${escaped(ownWords)}" placeholder="the usual ones"></label>
      ${pathField(switches.refuse, '/summary')}
      <button>Apply</button>
    </form>`,
  );
};

const lose = ({ switches }: World): string =>
  card(
    'Lost on the way',
    switches.lose !== null,
    `<p class="hint">The shop does what it is asked, but its answer breaks off.</p>
    <form id="lose">
      <label>So many times<input name="times" type="number" min="0" value="${switches.lose?.times ?? 0}"></label>
      ${pathField(switches.lose, '/checkout/order')}
      <button>Apply</button>
    </form>`,
  );

const orders = ({ orders, charges, switches }: World): string =>
  card(
    'Orders',
    switches.parcels !== 'pending',
    `${orders.length ? '' : '<p class="hint">Nobody has ordered yet.</p>'}
    ${orders
      .slice(0, 6)
      .map(({ id, paidBy, payable, currency }) => {
        const taken = charges.filter(({ orderId }) => orderId === id).length;
        return `<div class="row"><span>${id}<br>${escaped(paidBy)}${taken ? `, charged ${taken} ×` : ''}</span>
          <span>${currency.title} ${written(payable)}</span></div>`;
      })
      .join('')}
    <form id="parcels" class="after">
      <label>What is ordered here is<select name="stage">${options(
        stages.map((stage) => [stage, stage]),
        switches.parcels,
      )}</select></label>
      <button>Apply</button>
    </form>`,
  );

const groups: [value: string, label: string][] = [
  ['', 'By the currency'],
  ['indian', 'Indian'],
  ['international', 'International'],
  ['both', 'Both'],
];

const checkout = ({ switches }: World): string => {
  const { blocked, prepaidOffers, silentBank, paymentGroups } = switches;
  const check = (name: string, on: boolean, label: string) =>
    `<label class="check"><input type="checkbox" name="${name}"${on ? ' checked' : ''}> ${label}</label>`;
  return card(
    'Checkout',
    blocked || prepaidOffers || silentBank || paymentGroups !== null,
    `<form id="checkout">
      <label>Ways to pay<select name="paymentGroups">${options(groups, paymentGroups ?? '')}</select></label>
      ${check('prepaidOffers', prepaidOffers, 'Who pays at once pays less')}
      ${check('blocked', blocked, 'Nobody may order')}
      ${check('silentBank', silentBank, 'Banks don’t name the order')}
      <button>Apply</button>
    </form>`,
  );
};

const places = countries.map(({ id, name }): [number, string] => [id, name]);

const place = ({ switches: { location, country, rate } }: World): string =>
  card(
    'Place',
    location !== country || rate !== null,
    `<form id="place">
      <label>The shopper is in<select name="location">${options(places, location)}</select></label>
      <label>A new session shops in<select name="country">${options(places, country)}</select></label>
      <label>Rupees for one unit of the currency; 0: the app isn't told<input name="rate" type="number" min="0" step="any" value="${rate ?? ''}" placeholder="the usual rate"></label>
      <button>Apply</button>
    </form>`,
  );

const app = ({ switches: { maintenance, remote } }: World): string =>
  card(
    'App',
    maintenance || Object.keys(remote).length > 0,
    `<form id="app">
      <label class="check"><input type="checkbox" name="maintenance"${maintenance ? ' checked' : ''}> Closed for maintenance</label>
      <label>Remote configuration<textarea name="remote" rows="4" spellcheck="false" placeholder='{"landing_cache": true}'>${
        Object.keys(remote).length ? escaped(JSON.stringify(remote, null, 2)) : ''
      }</textarea></label>
      <button>Apply</button>
    </form>`,
  );
