/*
 * Opens a sheet with two ways to sign in and waits until it is closed. The handlers for e-mail and
 * Google write their outcome to one shared variable, which is read when the sheet's promise
 * settles. An outcome therefore reaches the caller only if it is stored before the sheet closes.
 * The component passes its own page context to the handlers, and they close the sheet through it.
 */
import { signInWithGoogle } from '@/shop/account/sign_in_with_google';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { SingInPage } from '@/shop/navigation/pages';
import { ROUTE_BACK_TO_PRODUCT, routePushTo } from '@/shop/navigation/router';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { track } from '@/shop/tracking/track';
import { ProfileButton, SocialButtonsConnect } from '@/core/widgets/buttons';
import { Cross, vemraCommon } from './custom_bottom_sheet';
import styles from './lets_get_personal.module.css';

/** Asks a guest to sign in for what she has just tried. `origin` says where she continues. */
export async function getLoginBottomSheet(context: PageContext, origin: string): Promise<unknown> {
  let result: unknown;
  const fromCart = origin === 'cart';
  const withEmail = async (sheet: PageContext) => {
    const goesOnHere = origin === ROUTE_BACK_TO_PRODUCT;
    // When she goes back to the product, the sheet stays open beneath the sign-in page, so the
    // caller waits for `result`. For another origin, such as 'cart', it closes first, and the
    // caller gets undefined while she is still signing in.
    if (!goesOnHere) sheet.close();
    result = await routePushTo(context, SingInPage({ redirectRoute: origin, fromCart }));
    sheet.close();
  };
  const withGoogle = async (sheet: PageContext) => {
    // Stored before the sheet closes, and also if she is still a guest; a later try then replaces
    // it.
    result = await signInWithGoogle(context, {
      isSignIn: true,
      fromCart,
      redirectRoute: origin,
      fromPopup: 'Lets get personal modal',
    });
    // If signing in with Google didn't work, the sheet stays open for the other ways.
    if (!currentShopper.isGuest) sheet.close();
  };
  const body = <LetsGetPersonal withEmail={withEmail} withGoogle={withGoogle} />;
  const options = { ownWidgetOwner: true, limit: 'screen' } as const;
  await vemraCommon(context, body, "Let's get personal", options);
  return result;
}

type SignIn = (sheet: PageContext) => Promise<void>;

function LetsGetPersonal({ withEmail, withGoogle }: { withEmail: SignIn; withGoogle: SignIn }) {
  const sheet = usePageContext();
  const continueWithEmail = () => {
    track('Login Opened', 'Lets Get Personal Modal', '');
    void withEmail(sheet);
  };
  return (
    <div className={styles.personal}>
      <header>
        <h2>Let&apos;s get personal</h2>
        <Cross size={16} onTap={() => sheet.close()} />
      </header>
      <p>Indulge in a bespoke fashion journey by signing in.</p>
      <div className={styles.signIn}>
        <SocialButtonsConnect isSignIn nudgePrompt onTap={() => void withGoogle(sheet)} />
        <ProfileButton label="Continue with Email" size="tall" onTap={continueWithEmail} />
      </div>
    </div>
  );
}
