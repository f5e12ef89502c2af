import { Dialog } from '@base-ui/react/dialog';
import { useRef, type ReactNode } from 'react';
import styles from './dialog_frame.module.css';
import { usePopupFrame, type PopupFrameProps } from './popup_frame';
import frame from './popup_frame.module.css';

interface DialogFrameProps extends PopupFrameProps {
  children: ReactNode;
  className?: string;
}

/** The frame of every dialog: a white box in the middle, scrolling where the screen is too low. */
export function DialogFrame({ children, className = '', label, ...props }: DialogFrameProps) {
  const { layer, setLayer, root, finalFocus, outside } = usePopupFrame(props);
  const box = useRef<HTMLDivElement>(null);
  return (
    <div ref={setLayer} className={frame.layer}>
      <Dialog.Root {...root}>
        <Dialog.Portal container={layer}>
          <Dialog.Backdrop className={frame.backdrop} forceRender />
          <Dialog.Viewport className={styles.viewport} {...outside}>
            <Dialog.Popup
              ref={box}
              className={`${styles.box} ${className}`}
              aria-label={label}
              aria-modal
              initialFocus={box}
              finalFocus={finalFocus}
            >
              {children}
            </Dialog.Popup>
          </Dialog.Viewport>
        </Dialog.Portal>
      </Dialog.Root>
    </div>
  );
}
