import type { ReactNode } from 'react';
import { signInWithGoogle } from '@/shop/account/sign_in_with_google';
import type { Filters } from '@/shop/listing/listing_filters';
import type { ModelList } from '@/shop/product/model_list';
import type { UserLogin } from '@/shop/shopper/user_login';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { SingInPage } from '@/shop/navigation/pages';
import { ROUTE_BACK_TO_PRODUCT, routePushTo } from '@/shop/navigation/router';
import { ProfileProvider } from '@/shop/account/profile_provider';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { track } from '@/shop/tracking/track';
import { diagnostic } from '@/core/utils/writer';
import { ProfileButton, SocialButtonsConnect } from '@/core/widgets/buttons';
import { Icon } from '@/core/widgets/icon';
import { commonImages } from '@/images/common';
import { hideKeyBoard } from '@/platform/keyboard';
import { ChangeNumberSheet } from './change_number_sheet';
import { MoveFromBag, RemoveItemSheet, UnsavedChanges } from './confirmation_sheets';
import styles from './custom_bottom_sheet.module.css';
import { DesignerFilter } from './designer_filter';
import { OtpSheet, sendCode, type OneTimePassword } from './otp_sheet';
import { SheetFrame } from '@/core/popups/sheet_frame';
import { WishlistSizeSheet, type MoveToBag } from './wishlist_size_sheet';

interface CommonSheetOptions {
  /** Runs after the header's cross has closed the sheet, and only then. */
  close?: () => void;
  fullScreen?: boolean;
  isDismissable?: boolean;
  /** What a screen reader announces where there is no title. */
  label?: string;
  /** How much of the screen it may take. */
  limit?: 'standard' | 'screen';
  /** The body brings a header of its own. */
  ownWidgetOwner?: boolean;
}

interface PresentOptions {
  label: string;
  isDismissable?: boolean;
  fullScreen?: boolean;
  floating?: boolean;
  limit?: 'standard' | 'screen';
}

/**
 * The app's bottom sheets. Each one resolves, without a value, when it has closed; a sheet with a
 * result keeps it here or returns it itself. A body closes its sheet through `usePageContext()`.
 */
export class CustomBottomSheet {
  selectedFilterJoined: string | undefined;
  selectedFilterValues: string[] = [];

  vemraCommon(
    context: PageContext,
    body: ReactNode,
    title: string,
    {
      close,
      fullScreen,
      isDismissable,
      label = title,
      limit,
      ownWidgetOwner,
    }: CommonSheetOptions = {},
  ): Promise<void> {
    const content = ownWidgetOwner ? (
      body
    ) : (
      <>
        <VemradialogHeader title={title} onClose={close} />
        <hr className={styles.divider} />
        {body}
      </>
    );
    return present(context, content, { fullScreen, isDismissable, limit, label });
  }

  vemraCustomBottomSheet(
    context: PageContext,
    body: ReactNode,
    label: string,
    isDismissable = false,
  ): Promise<void> {
    return present(context, body, { label, isDismissable });
  }

  floatingBottomSheet(context: PageContext, body: ReactNode, label: string): Promise<void> {
    return present(context, body, { label, floating: true });
  }

  /** Has a code sent to an e-mail address, and takes it. */
  async requestOTP(context: PageContext, otp: OneTimePassword, title?: string): Promise<void> {
    if ((await sendCode(otp)) && context.mounted) this.vemraOTPInput(context, otp, title);
  }

  private vemraOTPInput(context: PageContext, otp: OneTimePassword, title = ''): void {
    const body = (
      <>
        <VemradialogHeader title={title} space={0} onClose={() => undefined} />
        <OtpSheet {...otp} />
      </>
    );
    void present(context, body, { label: title || 'OTP Verification', limit: 'screen' });
  }

  /**
   * Takes a new mobile number, which counts once a code from the account's e-mail has confirmed it.
   * `filledFields` counts what the shopper has told of herself.
   */
  changeNo(
    context: PageContext,
    email: string,
    user: UserLogin,
    number: string,
    filledFields: number,
  ): void {
    const confirm = (mobile: string) => {
      const onVerified = async (sheet: PageContext) => {
        const changed = { ...user, mobile };
        const saved = await ProfileProvider.updateAccountDetails(context, changed, filledFields);
        if (saved.success) sheet.close();
      };
      const onChangeNumber = () => this.changeNo(context, email, user, mobile, 0);
      const otp = { intent: 'update_mobile_number', identifier: email, onVerified, onChangeNumber };
      void this.requestOTP(context, otp, 'OTP verification');
    };
    const body = <ChangeNumberSheet number={number} onDone={confirm} />;
    void this.vemraCommon(context, body, 'SECURE YOUR ACCOUNT');
  }

  /**
   * Asks for the size in which a wished product goes into the bag. The sheet has closed by the time
   * `moveToBag` gets the product in that size, as a line of the bag.
   */
  vemraWishlistSizeBottomSheet(
    context: PageContext,
    product: ModelList,
    moveToBag: MoveToBag,
  ): Promise<void> {
    const body = <WishlistSizeSheet product={product} moveToBag={moveToBag} />;
    return this.vemraCommon(context, body, 'SELECT SIZE');
  }

  /**
   * Asks whether a line leaves the bag for good or for the wishlist. The sheet has closed by the time
   * either runs.
   */
  removeItemFromCart(
    context: PageContext,
    image: string | undefined,
    moveToWishlist: () => void,
    remove: () => void,
  ): Promise<void> {
    const body = <MoveFromBag image={image} moveToWishlist={moveToWishlist} remove={remove} />;
    return present(context, body, { isDismissable: true, label: 'Move from Bag' });
  }

  /** Tells whether the shopper leaves and loses what she typed; nothing when she didn't say. */
  async saveChanges(
    context: PageContext,
    question = 'Are you sure you want to leave? All details filled will be cleared.',
  ): Promise<boolean | undefined> {
    let leaves: boolean | undefined;
    const body = <UnsavedChanges question={question} onAnswer={(answer) => (leaves = answer)} />;
    await present(context, body, { label: 'Are you sure you want to leave?' });
    return leaves;
  }

  /** Asks before a product leaves the wishlist; the sheet has closed by the time `remove` runs. */
  removeItem(context: PageContext, image: string | undefined, remove: () => void): void {
    const body = <RemoveItemSheet image={image} remove={remove} />;
    void this.floatingBottomSheet(context, body, 'Remove From Wishlist');
  }

  /**
   * Narrows a list of designers by what they make. Tells the ticked values, joined by commas; nothing
   * when the shopper has ticked nothing on or off.
   */
  async getDesignerFilterBottomSheet(
    context: PageContext,
    filters: readonly Filters[],
  ): Promise<string | undefined> {
    const keep = (chosen: string[]) => {
      this.selectedFilterValues = chosen;
      this.selectedFilterJoined = chosen.join(',');
    };
    const tellReset = () => track('Filter Reset', 'Designer Page', 'All');
    const body = (
      <>
        <DialogHeader title="Filter" onClose={tellReset} />
        <DesignerFilter items={filters[0]?.items ?? []} onChange={keep} />
      </>
    );
    await present(context, body, { floating: true, label: 'Filter' });
    return this.selectedFilterJoined;
  }

  /** Invites a guest to sign in for what they just tried; `origin` says where they go on. */
  async getLoginBottomSheet(context: PageContext, origin: string): Promise<unknown> {
    let result: unknown;
    const fromCart = origin === 'cart';
    const withEmail = async (sheet: PageContext) => {
      const goesOnHere = origin === ROUTE_BACK_TO_PRODUCT;
      if (!goesOnHere) sheet.close();
      result = await routePushTo(context, SingInPage({ redirectRoute: origin, fromCart }));
      sheet.close();
    };
    const withGoogle = async (sheet: PageContext) => {
      result = await signInWithGoogle(context, {
        isSignIn: true,
        fromCart,
        redirectRoute: origin,
        fromPopup: 'Lets get personal modal',
      });
      // Who has left Google without an account can still choose another way.
      if (!currentShopper.isGuest) sheet.close();
    };
    const body = <LetsGetPersonal withEmail={withEmail} withGoogle={withGoogle} />;
    await present(context, body, { label: "Let's get personal", limit: 'screen' });
    return result;
  }
}

async function present(
  context: PageContext,
  body: ReactNode,
  { isDismissable, ...frame }: PresentOptions,
): Promise<void> {
  const sheet = (
    <SheetFrame closeOutside={isDismissable} {...frame}>
      {body}
    </SheetFrame>
  );
  await context.navigator.showPopup(() => sheet, 'sheet').closed;
}

interface HeaderProps {
  title: string;
  /** The room below the row. */
  space?: number;
  onClose?: () => void;
}

const closingLine = () => diagnostic('closing the bottom sheet');

export function VemradialogHeader({ title, space = 5, onClose = closingLine }: HeaderProps) {
  const sheet = usePageContext();
  const close = () => {
    hideKeyBoard();
    sheet.close();
    onClose();
  };
  return (
    <header className={styles.header} style={{ marginBottom: space }}>
      {title && <h2>{title}</h2>}
      <Cross size={18} onTap={close} />
    </header>
  );
}

/** The title row of the floating sheets. */
export function DialogHeader({ title, onClose = closingLine }: Omit<HeaderProps, 'space'>) {
  const sheet = usePageContext();
  const close = () => {
    sheet.close();
    onClose();
  };
  return (
    <header className={styles.floatingHeader}>
      <h2>{title}</h2>
      <button type="button" aria-label="Close" onClick={close}>
        <span className={styles.disc}>
          <Icon src={commonImages.close} height={16} tint="var(--white)" />
        </span>
      </button>
    </header>
  );
}

function Cross({ size, onTap }: { size: number; onTap: () => void }) {
  return (
    <button type="button" className={styles.cross} aria-label="Close" onClick={onTap}>
      <Icon src={commonImages.close} height={size} tint="var(--text-faint)" />
    </button>
  );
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
