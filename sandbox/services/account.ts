import { introduction } from '../data/introduction';
import { countryOf } from '../data/countries';
import { sideNavigation } from '../data/navigation';
import { envelope } from '../http/envelope';
import { textOf, type ShopRequest } from '../http/request';
import { get, post } from '../http/router';
import { shopService } from '../http/service';
import { wholeAddresses } from '../http/whole_addresses';
import { isVerified, sendCode, verifyCode } from '../state/one_time_codes';
import { isGuest, newShopper, type Shopper } from '../state/shopper';

const { success, invalid, failure } = envelope('account');

export const account = shopService('account', [
  get('/app-bootstrap', bootstrap),
  post('/users/login', login),
  post('/users/registration', register),
  post('/users/social-login', socialLogin),
  post('/users/logout', ({ session }) => {
    session.shopper = newShopper();
    return success();
  }),
  post('/otp', ({ session, world, body }) => {
    const email = textOf(body, 'email');
    const intent = textOf(body, 'intent');
    const problem = whyNoCode(intent, email, world.shopperOf(email));
    if (problem) return invalid(problem);
    sendCode(session, intent, email);
    return success({ message: `We have sent a code to ${email}` });
  }),
  post('/otp-verify', ({ session, body }) => {
    const right = verifyCode(session, textOf(body, 'intent'), textOf(body, 'email'), body.otp);
    return right
      ? success({ message: 'Verified' })
      : failure(400, 'That code is not right. Please check it and try again.');
  }),
]);

function bootstrap(request: ShopRequest) {
  const { env, header, world } = request;
  const { switches } = world;
  const session = world.find(header('x-trail-id')) ?? world.open();
  const country = countryOf(session.countryId)!;
  const location = countryOf(switches.location)!;
  const data = {
    geo_location_data: {
      country_id: location.id,
      country_name: location.name,
      country_code: location.code,
      country_currency_code: location.currency.code,
    },
    country_iso_code: country.code,
    country_name: country.name,
    currency: { ...country.currency, rate: switches.rate ?? country.currency.rate },
    is_logged_in: !isGuest(session.shopper),
    whatsapp_link: whatsappLink(env),
    support_email: env.VITE_SUPPORT_EMAIL ?? '',
    support_mobile: env.VITE_SUPPORT_WHATSAPP ?? '',
    introductory_screens: introduction,
    side_navigation: sideNavigation(env),
    maintenance_mode: switches.maintenance ? 1 : 0,
    force_update: 0,
    min_app_version: '1.0.0',
  };
  return success(wholeAddresses(request, data), { 'x-trail-id': session.trailId });
}

const whatsappLink = (env: ShopRequest['env']) =>
  `${env.VITE_MESSAGING_SEND_LINK}?phone=${env.VITE_SUPPORT_WHATSAPP?.replaceAll(/\D/g, '')}`;

function login({ session, world, body }: ShopRequest) {
  const email = textOf(body, 'email');
  const shopper = world.shopperOf(email);
  if (!shopper) return invalid('We do not know this e-mail address. Please sign up first.');
  const proven =
    body.type === 'otp'
      ? isVerified(session, 'login', email)
      : shopper.password !== '' && plain(textOf(body, 'password')) === shopper.password;
  if (!proven) return invalid('E-mail address and password do not match. Please try again.');
  return signedIn({ session, world }, shopper, 'login');
}

function register({ session, world, body }: ShopRequest) {
  const email = textOf(body, 'email').toLowerCase();
  if (!email.includes('@')) return invalid('Please enter a valid e-mail address.');
  if (world.shopperOf(email)) return invalid('This e-mail address has an account. Please sign in.');
  if (!isVerified(session, 'registration', email)) {
    return invalid('Please verify your e-mail address first.');
  }
  const shopper = world.register({ email, password: plain(textOf(body, 'password')) });
  return signedIn({ session, world }, shopper, 'signup');
}

function socialLogin({ session, world, body }: ShopRequest) {
  const email = textOf(body, 'email').toLowerCase();
  if (!email || !textOf(body, 'token')) return failure(400, 'Google did not confirm this account.');
  const known = world.shopperOf(email);
  const name = textOf(body, 'name');
  const shopper = known ?? world.register({ email, name, firstName: name.split(' ')[0] });
  return signedIn({ session, world }, shopper, known ? 'login' : 'signup');
}

/** Signing in starts a session of its own; the guest's goes on for what is still under way. */
function signedIn(
  { session, world }: Pick<ShopRequest, 'session' | 'world'>,
  shopper: Shopper,
  action: string,
) {
  const { trailId } = world.open(shopper, session.countryId);
  return success({ ...userOf(shopper), action }, { 'x-trail-id': trailId });
}

export const userOf = (shopper: Shopper) => ({
  customer_id: shopper.id,
  firstname: shopper.firstName,
  name: shopper.name,
  email: shopper.email,
  dob: shopper.birthday,
  gender: shopper.gender,
  mobile: shopper.mobile,
  referral_code: `VEMRA${shopper.id}`,
  action: '',
});

const plain = (base64: string) => Buffer.from(base64, 'base64').toString('utf8');

function whyNoCode(
  intent: string,
  email: string,
  shopper: Shopper | undefined,
): string | undefined {
  if (!email.includes('@')) return 'Please enter a valid e-mail address.';
  if (intent === 'login' && !shopper) {
    return 'We do not know this e-mail address. Please sign up first.';
  }
  if (intent === 'registration' && shopper) {
    return 'This e-mail address has an account. Please sign in.';
  }
  return undefined;
}
