/*
 * Opens sessions, signs shoppers in and out and looks after their passwords. The bootstrap opens a
 * session and returns its trail id in a header, which the app sends with later calls. Login,
 * registration and Google sign-in check the shopper in their own ways and then meet in signedIn(),
 * which opens another session with a new trail id. A verified code is looked up on the session, so
 * it has to be entered in the session that then logs in or registers. Passwords arrive as base64
 * and are decoded before they are compared or stored.
 */
import { countryOf } from '../data/countries';
import { introduction } from '../data/introduction';
import { sideNavigation } from '../data/navigation';
import { support } from '../data/support';
import { envelope } from '../http/envelope';
import { emailOf, textOf, type ShopRequest } from '../http/request';
import { get, post, put } from '../http/router';
import { shopService } from '../http/service';
import { wholeAddresses } from '../http/whole_addresses';
import { joinBags } from '../state/bag';
import { isConfirmed } from '../state/google_accounts';
import { isVerified } from '../state/one_time_codes';
import { currencyOf, locationOf } from '../state/place';
import { mailResetLink, resetPassword } from '../state/reset_links';
import { newSession } from '../state/session';
import { isGuest, newShopper, userOf, type Shopper } from '../state/shopper';
import { codeRoutes, NO_EMAIL } from './one_time_codes';

const { success, refusal, invalid, failure } = envelope('account');

/**
 * The handlers named here are function declarations and so exist before this line runs. Constants
 * such as UNKNOWN are set further down: they may be read inside a handler, but reading them
 * directly in this list would throw while the module loads.
 */
export const account = shopService('account', [
  get('/app-bootstrap', bootstrap),
  post('/users/login', login),
  post('/users/registration', register),
  post('/users/social-login', socialLogin),
  post('/users/logout', ({ session }) => {
    // The session and its trail id stay valid and merely belong to a new guest from now on. The
    // account itself is untouched.
    session.shopper = newShopper();
    return success();
  }),
  post('/users/forgot-password', ({ world, body }) => {
    const shopper = world.shopperOf(emailOf(body));
    if (!shopper) return failure(400, UNKNOWN);
    mailResetLink(world, shopper);
    return success({ message: `We have sent a link to ${shopper.email}` });
  }),
  put('/users/reset-password', ({ world, body }) => {
    const [id, key] = [textOf(body, 'id'), textOf(body, 'reset_key')];
    const shopper = resetPassword(world, id, key, plain(textOf(body, 'password')));
    return shopper
      ? success({ email: shopper.email })
      : refusal('This link has expired.', LINK_EXPIRED);
  }),
  put('/users/:id/change-password', changePassword),
  ...codeRoutes(envelope('account'), { send: '/otp', verify: '/otp-verify' }, ({ world, body }) => {
    // A login needs an address that is known, a registration one that is not. Other intents, such
    // as deleting an account, meet no objection here.
    const isKnown = world.shopperOf(emailOf(body)) !== undefined;
    if (body.intent === 'login' && !isKnown) return UNKNOWN;
    return body.intent === 'registration' && isKnown ? KNOWN : undefined;
  }),
]);

const WRONG_PASSWORD = 708;
const LINK_EXPIRED = 709;
const UNKNOWN = 'We do not know this e-mail address. Please sign up first.';
const KNOWN = 'This e-mail address has an account. Please sign in.';
const UNVERIFIED = 'Please verify your e-mail address first.';

function bootstrap(request: ShopRequest) {
  const { env, session, world } = request;
  const { switches } = world;
  // The server does not open the session it makes for a first call. Without this line the trail id
  // returned below would be unknown to the next request, which would get a 403.
  world.open(session);
  const country = countryOf(session.countryId)!;
  const location = locationOf(request);
  // The location and the country of the session are worked out separately, so the two blocks can
  // name different countries. The currency keeps its rate unless the switch is 0, which turns it
  // into null; in other cases the spread adds nothing.
  const data = {
    geo_location_data: {
      country_id: location.id,
      country_name: location.name,
      country_code: location.code,
      country_currency_code: location.currency.code,
    },
    country_iso_code: country.code,
    country_name: country.name,
    currency: { ...currencyOf(request), ...(switches.rate === 0 && { rate: null }) },
    is_logged_in: !isGuest(session.shopper),
    whatsapp_link: whatsappLink(env),
    support_email: env.VITE_SUPPORT_EMAIL ?? '',
    support_mobile: support.phone,
    introductory_screens: introduction,
    side_navigation: sideNavigation(env),
    maintenance_mode: switches.maintenance ? 1 : 0,
    force_update: 0,
    min_app_version: '1.0.0',
  };
  return success(wholeAddresses(request, data), { 'x-trail-id': session.trailId });
}

const whatsappLink = (env: ShopRequest['env']) =>
  `${env.VITE_MESSAGING_SEND_LINK}?phone=${support.chat.slice(1)}`;

function login({ session, world, body }: ShopRequest) {
  const email = emailOf(body);
  const shopper = world.shopperOf(email);
  if (!shopper) return invalid(UNKNOWN);
  // A login by code needs no password, only a code verified for this address and for the purpose
  // of login. Otherwise the passwords must match, and an account that has none is refused even if
  // the field is left empty.
  if (body.type === 'otp') {
    if (!isVerified(session, 'login', email)) return invalid(UNVERIFIED);
  } else if (!shopper.password || plain(textOf(body, 'password')) !== shopper.password) {
    return invalid('E-mail address and password do not match. Please try again.');
  }
  return signedIn({ session, world }, shopper, 'login');
}

function register({ session, world, body }: ShopRequest) {
  const email = emailOf(body);
  if (!email) return invalid(NO_EMAIL);
  if (world.shopperOf(email)) return invalid(KNOWN);
  // The purpose is part of the check, so a code verified for a login does not open the way to a
  // registration.
  if (!isVerified(session, 'registration', email)) return invalid(UNVERIFIED);
  const shopper = world.register({ email, password: plain(textOf(body, 'password')) });
  return signedIn({ session, world }, shopper, 'signup');
}

function changePassword({ session: { shopper }, params, body }: ShopRequest) {
  // The id in the path is text, so the number is turned into text before the two are compared.
  if (isGuest(shopper) || String(shopper.id) !== params.id) return invalid('Please sign in first.');
  if (plain(textOf(body, 'current_password')) !== shopper.password) {
    // The code of its own lets a wrong password be told from other failures with status 400.
    return failure(400, 'That is not your current password.', WRONG_PASSWORD);
  }
  shopper.password = plain(textOf(body, 'new_password'));
  return success();
}

function socialLogin({ session, world, body }: ShopRequest) {
  const email = emailOf(body);
  if (!isConfirmed(email, textOf(body, 'token')))
    return failure(400, 'Google did not confirm this account.');
  const known = world.shopperOf(email);
  const name = textOf(body, 'name');
  // A known shopper keeps the stored name; the one sent along is used only for a new account. From
  // "Leela Das" the first name is "Leela". No password is set on this way.
  const shopper = known ?? world.register({ email, name, firstName: name.split(' ')[0] });
  return signedIn({ session, world }, shopper, known ? 'login' : 'signup');
}

/**
 * Signing in starts a new session. The guest's session stays open, since some of its calls may be
 * under way. What the guest has put into the bag moves into the shopper's own.
 */
function signedIn(
  { session, world }: Pick<ShopRequest, 'session' | 'world'>,
  shopper: Shopper,
  action: string,
) {
  // Only a guest's bag is joined. If the session already belongs to a shopper, that bag stays
  // where it is.
  if (isGuest(session.shopper)) shopper.bag = joinBags(session.shopper.bag, shopper.bag);
  // The new session takes over the country of the old one, so signing in does not change where the
  // shopper is shopping.
  const { trailId } = world.open(newSession(shopper, session.countryId));
  return success({ ...userOf(shopper), action }, { 'x-trail-id': trailId });
}

/**
 * Node skips characters that are not base64 instead of throwing, so a malformed password becomes a
 * wrong text and not an error. A missing one gives an empty text if textOf() does.
 */
const plain = (base64: string) => Buffer.from(base64, 'base64').toString('utf8');
