import type { ReactNode } from 'react';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { diagnostic } from '@/core/utils/log';
import { Icon } from '@/core/widgets/icon';
import { commonImages } from '@/images/common';
import { hideKeyBoard } from '@/platform/keyboard';
import styles from './custom_bottom_sheet.module.css';
import { SheetFrame } from '@/core/popups/sheet_frame';

interface CommonSheetOptions {
  /** Runs after the cross in the header has closed the sheet, not if it was closed otherwise. */
  close?: () => void;
  fullScreen?: boolean;
  isDismissable?: boolean;
  /** The sheet's name for screen readers if it has no title. */
  label?: string;
  /** How much of the screen the sheet may fill. */
  limit?: 'standard' | 'screen';
  /** The body draws a header of its own. */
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
 * The usual sheet: a title with a cross, and the body below. Resolves when the sheet has closed.
 * The body can close it through `usePageContext()`.
 */
export function vemraCommon(
  context: PageContext,
  body: ReactNode,
  title: string,
  { close, ownWidgetOwner, label = title, ...frame }: CommonSheetOptions = {},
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
  return present(context, content, { label, ...frame });
}

export function vemraCustomBottomSheet(
  context: PageContext,
  body: ReactNode,
  label: string,
  isDismissable = false,
): Promise<void> {
  return present(context, body, { label, isDismissable });
}

export function floatingBottomSheet(
  context: PageContext,
  body: ReactNode,
  label: string,
): Promise<void> {
  return present(context, body, { label, floating: true });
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
  /** The room below the title row, in pixels. */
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

/** The title row of sheets that float above the page. */
export function DialogHeader({ title, onClose = closingLine }: Omit<HeaderProps, 'space'>) {
  const sheet = usePageContext();
  const close = () => {
    sheet.close();
    onClose();
  };
  return (
    <header className={styles.floatingHeader}>
      <h2>{title}</h2>
      <FilledCross onTap={close} />
    </header>
  );
}

export function FilledCross({ onTap }: { onTap: () => void }) {
  return (
    <button type="button" className={styles.filledCross} aria-label="Close" onClick={onTap}>
      <span>
        <Icon src={commonImages.close} height={16} tint="var(--white)" />
      </span>
    </button>
  );
}

export function Cross({ size, onTap }: { size: number; onTap: () => void }) {
  return (
    <button type="button" className={styles.cross} aria-label="Close" onClick={onTap}>
      <Icon src={commonImages.close} height={size} tint="var(--text-faint)" />
    </button>
  );
}
