import { MicroAgent } from '@newrelic/browser-agent/loaders/micro-agent';
import { settings } from '../settings';

/**
 * The form of the vendor's agent that collects nothing by itself: the app reports its errors, pages
 * and diagnostic lines.
 */
export function startAgent(): MicroAgent {
  const { protocol, host, pathname } = new URL(settings.newRelicOrigin);
  const beacon = `${host}${pathname}`.replace(/\/$/, '');
  const licenseKey = settings.newRelicToken;
  const applicationID = settings.newRelicApplicationId;
  return new MicroAgent({
    init: { ssl: protocol === 'https:', privacy: { cookies_enabled: false } },
    info: { beacon, errorBeacon: beacon, licenseKey, applicationID, sa: 1 },
    loader_config: { licenseKey, applicationID, agentID: applicationID },
  });
}
