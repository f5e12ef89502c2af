import { MicroAgent } from '@newrelic/browser-agent/loaders/micro-agent';
import { deployment } from '../deployment';

/**
 * The form of the vendor's agent that collects nothing by itself: the app reports its errors, pages
 * and diagnostic lines.
 */
export function startAgent(): MicroAgent {
  const { protocol, host, pathname } = new URL(deployment.newRelicOrigin);
  const beacon = `${host}${pathname}`.replace(/\/$/, '');
  const licenseKey = deployment.newRelicToken;
  const applicationID = deployment.newRelicApplicationId;
  return new MicroAgent({
    init: { ssl: protocol === 'https:', privacy: { cookies_enabled: false } },
    info: { beacon, errorBeacon: beacon, licenseKey, applicationID, sa: 1 },
    loader_config: { licenseKey, applicationID, agentID: applicationID },
  });
}
