/*
 * Serves the sandbox's control pages and their JSON counterparts under /sandbox, working on the
 * World that comes with a request. Most of the GET routes report on that state or return a page or
 * a font. The POST routes change it: one hands the body to steer, the other opens a session.
 * Reading the switches and changing them both answer with stateOf, so a caller gets the same shape
 * either way.
 */
import { inbox } from '../data/inbox';
import { remoteConfig } from '../data/remote_config';
import { file, html, json } from '../http/answer';
import { emailOf } from '../http/request';
import { get, post } from '../http/router';
import type { Service } from '../http/service';
import { wholeAddresses } from '../http/whole_addresses';
import { sansFont, serifFont } from '../site/fonts';
import { lostPage } from '../site/pages';
import { ONE_TIME_CODE } from '../state/one_time_codes';
import { newSession } from '../state/session';
import { userOf } from '../state/shopper';
import type { World } from '../state/world';
import { eventsPage } from '../steering/events_page';
import { googlePage } from '../steering/google_page';
import { mailPage } from '../steering/mail_page';
import { steer } from '../steering/steer';
import { switchesPage } from '../steering/switches_page';

/** The sandbox's own pages, for a person and for a test. */
export const steering: Service = {
  base: '/sandbox',
  access: 'steering',
  routes: [
    get('', ({ world }) => html(switchesPage(world))),
    get('/events', () => html(eventsPage())),
    get('/arrivals', ({ world }) => json(world.arrivals)),
    get('/mail', ({ world }) => html(mailPage(world))),
    get('/google', () => html(googlePage())),
    get('/switches', ({ world }) => json(stateOf(world))),
    post('/switches', ({ world, body }) => {
      // A text from steer means that it turned the body down. It has to run before stateOf, or the
      // answer would show the switches as they were.
      const problem = steer(world, body);
      return problem ? json({ message: problem }, 400) : json(stateOf(world));
    }),
    // Lets a test start with a shopper who is already signed in.
    post('/session', ({ world, body }) => {
      const shopper = world.shopperOf(emailOf(body));
      // An unknown address ends here, before any session is opened.
      if (!shopper) return json({ message: 'Nobody has this e-mail address' }, 400);
      // The session takes its country from the switches as they stand now, so a test that wants
      // another country has to set it first.
      const { trailId } = world.open(newSession(shopper, world.switches.country));
      return json({ trailId, user: userOf(shopper) });
    }),
    get('/remote-config', ({ world: { switches } }) =>
      json({ ...remoteConfig(), maint_mode_android: switches.maintenance, ...switches.remote }),
    ),
    get('/inbox', (request) => json(wholeAddresses(request, inbox()))),
    get('/playfair.woff2', async () => file('font/woff2', await serifFont(), 7)),
    get('/roboto.woff2', async () => file('font/woff2', await sansFont(), 7)),
    get('/*', () => html(lostPage(), 404)),
  ],
};

/**
 * The switches are spread first, so a later key such as mails would win over a switch of the same
 * name. Sessions, orders and shoppers are cut down to a few plain fields, and a shopper without an
 * e-mail address is shown as guest.
 */
const stateOf = (world: World) => ({
  ...world.switches,
  oneTimeCode: ONE_TIME_CODE,
  mails: world.mails,
  sessions: world.openSessions.map(({ trailId, shopper, countryId }) => ({
    trailId,
    shopper: shopper.email || 'guest',
    countryId,
  })),
  orders: world.orders.map(({ id, paidBy, payable, currency }) => ({
    id,
    paidBy,
    payable,
    currency: currency.code,
  })),
  charges: world.charges,
  shoppers: world.shoppers.map(({ id, email, password, name }) => ({ id, email, password, name })),
});
