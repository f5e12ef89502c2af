import { Drawer } from '@base-ui/react/drawer';
import { useRef, type ReactNode } from 'react';
import { deviceMetrics } from '@/core/state/device_metrics';
import { safeArea } from '@/core/widgets/safe_area';
import { usePopupFrame, type PopupFrameProps } from './popup_frame';
import frame from './popup_frame.module.css';
import styles from './sheet_frame.module.css';

interface SheetFrameProps extends PopupFrameProps {
  children: ReactNode;
  /** The sheet follows the finger, and closes when it is let go far enough down. */
  closeByDrag?: boolean;
  /** A card with room around it instead of a sheet that grows out of the screen's edge. */
  floating?: boolean;
  /** How much of the screen it may take; what is taller scrolls. */
  limit?: 'standard' | 'screen';
  /** Takes all the height that it may. */
  fullScreen?: boolean;
}

const STANDARD_SHARE = 9 / 16;
/** What stays free below a sheet's content where the system has no bar. */
const USUAL_SPACE = 15;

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
  const space = safeArea() || USUAL_SPACE;
  return (
    <div ref={setLayer} className={frame.layer}>
      <Drawer.Root {...root}>
        <Drawer.VirtualKeyboardProvider>
          <Drawer.Portal container={layer}>
            <Drawer.Backdrop className={frame.backdrop} forceRender />
            <Drawer.Viewport
              className={styles.viewport}
              data-floating={floating || undefined}
              style={{ '--space': `${space}px` }}
              {...outside}
            >
              <Drawer.Popup
                ref={sheet}
                className={styles.sheet}
                data-base-ui-swipe-ignore={closeByDrag ? undefined : ''}
                aria-label={label}
                aria-modal
                data-foot
                initialFocus={() => whereTypingBegins(sheet.current)}
                finalFocus={finalFocus}
                style={{ '--limit': heightLimit(limit) }}
              >
                <div className={styles.content} data-full={fullScreen || undefined}>
                  {children}
                </div>
              </Drawer.Popup>
            </Drawer.Viewport>
          </Drawer.Portal>
        </Drawer.VirtualKeyboardProvider>
      </Drawer.Root>
    </div>
  );
}

/** A sheet that asks for one thing marks it, and the keyboard comes up along with the sheet. */
const whereTypingBegins = (sheet: HTMLElement | null): HTMLElement | null =>
  sheet?.querySelector<HTMLElement>('[data-ask] input') ?? sheet;

/** Measured on the whole screen: the keyboard takes its room from the page, not from the sheet. */
function heightLimit(limit: 'standard' | 'screen'): string {
  if (limit === 'screen') return '100%';
  return `max(${STANDARD_SHARE * 100}cqh, ${STANDARD_SHARE * deviceMetrics.deviceHeight}px)`;
}
