import { countryOf } from '../data/countries';
import { usualReason } from '../data/refusals';
import { isObject, textOf } from '../http/request';
import { stages } from '../state/purchase';
import { EVERY_SERVICE, usualSwitches, type Switches } from '../state/switches';
import type { World } from '../state/world';

type Change = (world: World, value: unknown) => boolean;

const isCountry = (value: unknown): value is number =>
  typeof value === 'number' && countryOf(value) !== undefined;

const isPlain = (value: unknown) => ['string', 'number', 'boolean'].includes(typeof value);

const pathOf = ({ path }: Record<string, unknown>) =>
  typeof path === 'string' ? path : EVERY_SERVICE;

/** Sets one switch when its value is sound. */
function set<K extends keyof Switches>(
  key: K,
  read: (value: unknown) => Switches[K] | undefined,
): Change {
  return ({ switches }, value) => {
    const sound = value === null ? usualSwitches()[key] : read(value);
    if (sound === undefined) return false;
    switches[key] = sound;
    return true;
  };
}

const flag = (key: 'blocked' | 'prepaidOffers' | 'silentBank' | 'maintenance'): Change =>
  set(key, (value) => (typeof value === 'boolean' ? value : undefined));

const changes: Record<string, Change> = {
  reset: (world) => {
    world.reset();
    return true;
  },
  endSession: (world, who) => {
    if (typeof who !== 'string') return false;
    world.end(who);
    return true;
  },
  slow: set('slow', (value) => {
    if (!isObject(value) || typeof value.ms !== 'number') return undefined;
    return { ms: Math.min(Math.max(value.ms, 0), 600_000), path: pathOf(value) };
  }),
  fail: set('fail', (value) => {
    if (!isObject(value)) return undefined;
    const status = value.status ?? 503;
    if (!Number.isInteger(status) || Number(status) < 200 || Number(status) > 599) return undefined;
    return { status: Number(status), html: value.html === true, path: pathOf(value) };
  }),
  refuse: set('refuse', (value) => {
    if (!isObject(value) || !Number.isInteger(value.code)) return undefined;
    const code = Number(value.code);
    const message = textOf(value, 'message') || usualReason(code);
    return { code, message, path: pathOf(value) };
  }),
  lose: set('lose', (value) => {
    if (!isObject(value)) return undefined;
    const times = value.times ?? 1;
    if (!Number.isInteger(times) || Number(times) < 1) return undefined;
    return { times: Number(times), path: pathOf(value) };
  }),
  location: set('location', (value) => (isCountry(value) ? value : undefined)),
  country: set('country', (value) => (isCountry(value) ? value : undefined)),
  rate: set('rate', (value) => (typeof value === 'number' && value >= 0 ? value : undefined)),
  paymentGroups: set('paymentGroups', (value) =>
    (['indian', 'international', 'both'] as const).find((group) => group === value),
  ),
  parcels: set('parcels', (value) => stages.find((stage) => stage === value)),
  blocked: flag('blocked'),
  prepaidOffers: flag('prepaidOffers'),
  silentBank: flag('silentBank'),
  maintenance: flag('maintenance'),
  remote: set('remote', (value) =>
    isObject(value) && Object.values(value).every(isPlain)
      ? (value as Switches['remote'])
      : undefined,
  ),
};

/**
 * Turns the switches that an object names; null puts one back to its usual state. Gives the reason
 * when something in it can't be done.
 */
export function steer(world: World, wanted: Record<string, unknown>): string | undefined {
  const unknown = Object.keys(wanted).find((key) => !Object.hasOwn(changes, key));
  if (unknown) return `There is no switch "${unknown}"`;
  for (const [key, change] of Object.entries(changes)) {
    if (key in wanted && !change(world, wanted[key])) return `"${key}" can't be set to that`;
  }
  return undefined;
}
