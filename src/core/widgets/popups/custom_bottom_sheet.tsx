import type { ReactNode } from 'react';
import { usePageContext, type PageContext } from '@/core/navigation/navigator/page_context';
import { SingInPage } from '@/core/navigation/pages';
import { ROUTE_BACK_TO_PRODUCT, routePushTo } from '@/core/navigation/router';
import { track } from '@/core/tracking/track';
import { diagnostic } from '@/core/utils/writer';
import { ProfileButton, SocialButtonsConnect } from '@/core/widgets/buttons';
import { Icon } from '@/core/widgets/icon';
import { commonImages } from '@/images/common';
import { hideKeyBoard } from '@/platform/keyboard';
import styles from './custom_bottom_sheet.module.css';
import { SheetFrame } from './sheet_frame';

interface CommonSheetOptions {
  /** Runs after the header's cross has closed the sheet, and only then. */
  close?: () => void;
  fullScreen?: boolean;
  isDismissable?: boolean;
  /** The body brings a header of its own. */
  ownWidgetOwner?: boolean;
}

interface PresentOptions {
  isDismissable?: boolean;
  fullScreen?: boolean;
  floating?: boolean;
  label?: string;
  limit?: 'standard' | 'screen';
}

/**
 * The app's bottom sheets. Each one resolves, without a value, when it has closed; a sheet with a
 * result keeps it here or returns it itself. A body closes its sheet through `usePageContext()`.
 */
export class CustomBottomSheet {
  selectedSortOrder = 0;
  selectedFilterJoined: string | undefined;
  selectedFilterValues: string[] = [];
  selectedSortField = '';
  selectedSortUrl = '';

  vemraCommon(
    context: PageContext,
    body: ReactNode,
    title: string,
    { close, fullScreen, isDismissable, ownWidgetOwner }: CommonSheetOptions = {},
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
    return present(context, content, { fullScreen, isDismissable, label: title });
  }

  vemraCustomBottomSheet(
    context: PageContext,
    body: ReactNode,
    isDismissable = false,
  ): Promise<void> {
    return present(context, body, { isDismissable });
  }

  floatingBottomSheet(context: PageContext, body: ReactNode): Promise<void> {
    return present(context, body, { floating: true });
  }

  /** Invites a guest to sign in for what they just tried; `origin` says where they go on. */
  async getLoginBottomSheet(context: PageContext, origin: string): Promise<unknown> {
    let result: unknown;
    const signIn = async (sheet: PageContext) => {
      const goesOnHere = origin === ROUTE_BACK_TO_PRODUCT;
      if (!goesOnHere) sheet.close();
      const page = SingInPage({ redirectRoute: origin, fromCart: origin === 'cart' });
      result = await routePushTo(context, page);
      sheet.close();
    };
    const body = <LetsGetPersonal signIn={signIn} />;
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
      <h2>{title}</h2>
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

function LetsGetPersonal({ signIn }: { signIn: (sheet: PageContext) => Promise<void> }) {
  const sheet = usePageContext();
  const withEmail = () => {
    track('Login Opened', 'Lets Get Personal Modal', '');
    void signIn(sheet);
  };
  return (
    <div className={styles.personal}>
      <header>
        <h2>Let&apos;s get personal</h2>
        <Cross size={16} onTap={() => sheet.close()} />
      </header>
      <p>Indulge in a bespoke fashion journey by signing in.</p>
      <div className={styles.signIn}>
        <SocialButtonsConnect isSignIn nudgePrompt onTap={() => void signIn(sheet)} />
        <ProfileButton label="Continue with Email" height={48} onTap={withEmail} />
      </div>
    </div>
  );
}
