import { Drawer } from '@base-ui/react/drawer';
import { useRef, type ReactNode } from 'react';
import { deviceMetrics } from '@/core/state/device_metrics';
import { usePopupFrame, type PopupFrameProps } from './popup_frame';
import frame from './popup_frame.module.css';
import styles from './sheet_frame.module.css';

interface SheetFrameProps extends PopupFrameProps {
  children: ReactNode;
  /** The sheet follows the finger, and closes when it is let go far enough down. */
  closeByDrag?: boolean;
  /** A card with room around it instead of a sheet that grows out of the screen's edge. */
  floating?: boolean;
  /** The sheet's greatest height: 9/16 of the screen, or all of it. Longer content scrolls. */
  limit?: 'standard' | 'screen';
  /** Always as high as `limit` allows. */
  fullScreen?: boolean;
}

const STANDARD_SHARE = 9 / 16;

/** The frame of every bottom sheet. An open keyboard lifts it. */
export function SheetFrame({
  children,
  label,
  closeByDrag = false,
  floating = false,
  limit = 'standard',
  fullScreen = false,
  ...props
}: SheetFrameProps) {
  const { layer, setLayer, root, finalFocus, outside } = usePopupFrame(props);
  const sheet = useRef<HTMLDivElement>(null);
  return (
    <div ref={setLayer} className={frame.layer}>
      <Drawer.Root {...root}>
        <Drawer.VirtualKeyboardProvider>
          <Drawer.Portal container={layer}>
            <Drawer.Backdrop className={frame.backdrop} forceRender />
            <Drawer.Viewport
              className={styles.viewport}
              data-floating={floating || undefined}
              {...outside}
            >
              <Drawer.Popup
                ref={sheet}
                className={styles.sheet}
                data-base-ui-swipe-ignore={closeByDrag ? undefined : ''}
                aria-label={label}
                aria-modal
                data-foot
                data-full={fullScreen || undefined}
                initialFocus={() => whereTypingBegins(sheet.current)}
                finalFocus={finalFocus}
                style={{ '--limit': heightLimit(limit) }}
              >
                <div className={styles.content}>{children}</div>
              </Drawer.Popup>
            </Drawer.Viewport>
          </Drawer.Portal>
        </Drawer.VirtualKeyboardProvider>
      </Drawer.Root>
    </div>
  );
}

/**
 * A sheet that asks for one thing marks its field with `data-ask`, so that the keyboard opens along
 * with the sheet.
 */
const whereTypingBegins = (sheet: HTMLElement | null): HTMLElement | null =>
  sheet?.querySelector<HTMLElement>('[data-ask] input') ?? sheet;

/** Measured on the whole screen, so that an open keyboard doesn't make the sheet lower. */
function heightLimit(limit: 'standard' | 'screen'): string {
  if (limit === 'screen') return '100%';
  return `max(${STANDARD_SHARE * 100}cqh, ${STANDARD_SHARE * deviceMetrics.deviceHeight}px)`;
}
