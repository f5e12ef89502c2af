import { useRef, useState, type MouseEvent, type PointerEvent } from 'react';
import { useBackHandler, usePageContext } from '@/core/navigation/page_context';
import { useModel } from '@/core/state/use_model';

export interface PopupFrameProps {
  /** What a screen reader announces. */
  label: string;
  /** A tap beside the popup closes it. */
  closeOutside?: boolean;
  /** Instead of closing, the system's back gesture runs this. */
  onBack?: () => void;
}

/** For a popup that the back gesture must not close. */
export const stay = (): void => undefined;

interface ChangeDetails {
  reason: string;
  cancel: () => void;
}

/**
 * Ties a sheet or dialog to its route. The navigator decides what is open and keeps everything
 * below inert, so the component library needs neither a focus trap nor a scroll lock.
 */
export function usePopupFrame({ closeOutside = false, onBack }: Omit<PopupFrameProps, 'label'>) {
  const context = usePageContext();
  const { navigator } = context;
  // State, not a ref: with a ref that is still empty, the library would draw the popup outside of
  // the app.
  const [layer, setLayer] = useState<HTMLDivElement | null>(null);
  const pressedOutside = useRef(false);
  const [opener] = useState(() => document.activeElement);
  const open = useModel(navigator, () => context.phase !== 'leaving');
  useBackHandler(onBack ?? (() => context.close()));

  return {
    layer,
    setLayer,
    root: {
      open,
      modal: false,
      disablePointerDismissal: true,
      onOpenChange: (_open: boolean, details: ChangeDetails) => {
        if (navigator.current !== context) return details.cancel();
        if (details.reason === 'swipe') context.close();
        else if (isBack(details.reason)) context.back();
        if (context.mounted) details.cancel();
      },
      onOpenChangeComplete: (opened: boolean) => {
        if (opened === context.mounted) navigator.settled(context);
      },
    },
    finalFocus: () => returnFocus(opener, layer),
    outside: {
      onPointerDown: (event: PointerEvent) => {
        pressedOutside.current = event.target === event.currentTarget;
      },
      onClick: (event: MouseEvent) => {
        const outside = pressedOutside.current && event.target === event.currentTarget;
        if (outside && closeOutside) context.close();
      },
    },
  };
}

/**
 * If no button had the focus when the popup opened, the page itself gets it back: the library would
 * choose the page's first button and draw a frame around it. If the shopper has begun to type in
 * the page while the popup was closing, the focus stays in her field.
 */
function returnFocus(opener: Element | null, layer: Element | null): boolean {
  const { activeElement } = document;
  const isTaken = activeElement !== document.body && !layer?.contains(activeElement);
  if (isTaken) return false;
  if (!(opener instanceof HTMLElement) || opener.tabIndex >= 0) return true;
  queueMicrotask(() => opener.focus({ preventScroll: true }));
  return false;
}

const isBack = (reason: string) => reason === 'escape-key' || reason === 'close-watcher';
