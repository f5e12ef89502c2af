/*
 * Answers the shop's requests inside a larger HTTP server and hands the others to the next
 * handler. A request is matched to a route by the list of services, then joined with its body, the
 * world its cookie leads to and the session its trail id names, before the route's handler runs.
 * The switches of that world can delay, replace or cut off the answer, except for the steering
 * services. The worlds are the state that requests share, and they outlive a sandbox if they are
 * passed to the next one.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { setTimeout as wait } from 'node:timers/promises';
import { html, json, type Answer } from './http/answer';
import { envelope, serviceOf } from './http/envelope';
import { headersOf } from './http/headers';
import { parseBody, parseForm, readBody, urlOf, type Env, type ShopRequest } from './http/request';
import { matcher, type Match } from './http/router';
import type { Service } from './http/service';
import { isSigned } from './http/signature';
import { account } from './services/account';
import { address } from './services/address';
import { browse } from './services/browse';
import { cart } from './services/cart';
import { checkout } from './services/checkout';
import { collector } from './services/collector';
import { films } from './services/films';
import { gateway } from './services/gateway';
import { headerToken } from './services/header_token';
import { myOrder } from './services/my_order';
import { order } from './services/order';
import { paymentOptions } from './services/payment_options';
import { pictures } from './services/pictures';
import { profile } from './services/profile';
import { reviews } from './services/reviews';
import { searchIndex } from './services/search_index';
import { sitePages } from './services/site_pages';
import { sizeRecommendation } from './services/size_recommendation';
import { staticPages } from './services/static_pages';
import { steering } from './services/steering';
import { visualSearch } from './services/visual_search';
import { lostPage } from './site/pages';
import { newSession } from './state/session';
import { newShopper } from './state/shopper';
import { concerns, losesAnswer } from './state/switches';
import { Worlds, type World } from './state/world';

/**
 * One file each, with the routes of the service and how they answer. What the shop sells and says
 * stands in data/, what it remembers of a shopper in state/shopper.ts.
 */
const services: readonly Service[] = [
  account,
  address,
  browse,
  cart,
  checkout,
  paymentOptions,
  order,
  myOrder,
  gateway,
  profile,
  staticPages,
  headerToken,
  reviews,
  searchIndex,
  visualSearch,
  sizeRecommendation,
  collector,
  films,
  pictures,
  sitePages,
  steering,
];

/** Paths of the shop. The app must not answer them, even if no service knows them. */
const shopPath = /^\/(korvex|velquor|r4)\//;

export interface Sandbox {
  /** Answers what belongs to the shop and passes on the rest. */
  handle(request: IncomingMessage, response: ServerResponse, next: () => void): void;
  /** All that shoppers have done so far. A sandbox that replaces this one can take it over. */
  worlds: Worlds;
}

export function createSandbox(env: Env, worlds = new Worlds()): Sandbox {
  // The matchers are built once for the sandbox and keep the order of the list, which decides
  // between services that could both answer a path.
  const table = services.map((service) => ({ service, match: matcher(service.routes) }));

  // A service whose base fits but whose routes do not is passed over, so several services can
  // share a base. Routes are matched against what follows the base, and the first match wins.
  function find(method: string, path: string): (Match & { service: Service }) | undefined {
    for (const { service, match } of table) {
      if (!path.startsWith(service.base)) continue;
      const found = match(method, path.slice(service.base.length));
      if (found) return { ...found, service };
    }
    return undefined;
  }

  async function answer(message: IncomingMessage, url: URL, found: ReturnType<typeof find>) {
    // The body is read before anything is decided, so the request has been taken in completely
    // even when the answer is a 404.
    const body = await readBody(message);
    if (!found) return refused(404, `The sandbox has no ${message.method} ${url.pathname}`);

    const { service, handler, params } = found;
    const header = headersOf(message);
    const world = worlds.of(header('cookie'));
    // Steering is exempt here and below. A switch that makes every path fail would otherwise block
    // these calls as well.
    if (service.access !== 'steering') {
      // This comes before the signature and the session are checked, so a provoked failure also
      // hides what those checks would have said.
      const provoked = await provokedAnswer(world, url.pathname);
      if (provoked) return provoked;
    }

    const trailId = header('x-trail-id');
    const known = trailId ? world.find(trailId) : undefined;
    if (service.access === 'signed') {
      if (!isSigned(env, header)) return refused(400, 'The signature of this request is wrong');
      const startsSession = url.pathname.endsWith('/app-bootstrap');
      // An unknown trail id ends the call, except at the bootstrap, which hands out a new one. A
      // request without a trail id passes and gets a guest session below.
      if (trailId && !known && !startsSession) return refused(403, 'Your session has ended');
    }

    // Without a known session the handler gets a fresh guest in the country of the switches. That
    // session is not opened here, so it ends with the request unless the handler opens it, as the
    // bootstrap does.
    const request: ShopRequest = {
      url,
      params,
      body: parseBody(body),
      form: () => parseForm(body, header('content-type')),
      env,
      world,
      session: known ?? newSession(newShopper(), world.switches.country),
      header,
    };
    const result = await handler(request);
    // The handler has already run, so its changes stand even if the app never receives the answer.
    // This lets a repeated call meet the state that the first one left.
    const isLost = service.access !== 'steering' && losesAnswer(world.switches, url.pathname);
    return { ...result, isLost };
  }

  return {
    worlds,
    handle(message, response, next) {
      const url = urlOf(message);
      const method = message.method ?? 'GET';
      const found = find(method, url.pathname);
      // A path such as /r4/unknown goes on to the JSON 404 in answer(), while /unknown is left to
      // the next handler.
      if (!found && !shopPath.test(url.pathname)) {
        // A web view inside the app would otherwise show the app within itself.
        const isFramed = message.headers['sec-fetch-dest'] === 'iframe';
        if (isFramed) send(response, html(lostPage(), 404));
        else next();
        return;
      }
      // Nobody awaits this promise, so errors have to end here. A failing handler becomes a 500
      // that is sent like other answers; if sending itself fails, only closing the connection is
      // left.
      answer(message, url, found)
        .catch((error: unknown) => {
          console.error(`The sandbox failed on ${method} ${url.pathname}`, error);
          return refused(500, 'The sandbox has a fault');
        })
        .then((result) => send(response, result))
        .catch(() => response.destroy());
    },
  };
}

/**
 * Slowness comes first and can be combined with a refusal or a failure. A refusal needs the
 * envelope of a service, so on a path without one it is skipped and the failure gets its turn.
 * Undefined means that the request goes on as usual.
 */
async function provokedAnswer(world: World, path: string): Promise<Answer | undefined> {
  const { slow, refuse, fail } = world.switches;
  if (slow && concerns(slow, path)) await wait(slow.ms);
  const service = serviceOf(path);
  if (refuse && service && concerns(refuse, path)) {
    return envelope(service).refusal(refuse.message, refuse.code);
  }
  if (!fail || !concerns(fail, path)) return undefined;
  if (fail.html) return html('<!doctype html><h1>Service unavailable</h1>', fail.status);
  return refused(fail.status, 'The service is taking a short break. Please try again.');
}

const refused = (status: number, message: string): Answer =>
  json({ status, message, data: { message } }, status);

/**
 * A lost answer gets its head and a single space. The connection is closed in the callback of
 * write, because closing it at once could discard both before they leave.
 */
function send(response: ServerResponse, { status, headers, body, isLost }: Answer): void {
  response.writeHead(status, headers);
  // Something has to arrive: a browser that has seen nothing of an answer quietly asks again.
  if (isLost) response.write(' ', () => response.destroy());
  else response.end(body);
}
