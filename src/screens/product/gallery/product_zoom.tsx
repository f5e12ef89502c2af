import type PhotoSwipe from 'photoswipe';
import 'photoswipe/style.css';
import { useEffect, useRef, useState } from 'react';
import { useBackHandler, usePageContext } from '@/core/navigation/page_context';
import { useModel } from '@/core/state/use_model';
import { wholeUrl } from '@/screens/frame/custom_image';
import { openViewer, type ZoomPicture } from './open_viewer';
import styles from './product_zoom.module.css';

interface ProductZoomProps {
  pictures: readonly ZoomPicture[];
  /** The index of the first picture to show. */
  index: number;
  /** The size of a picture in pixels; the strip of small pictures scales it down. */
  width: number;
  height: number;
}

const STRIP_SCALE = 0.15;

/** A product's pictures on the whole screen, to be zoomed. */
export function ProductZoom({ pictures, index, width, height }: ProductZoomProps) {
  const context = usePageContext();
  const { navigator } = context;
  const isOpen = useModel(navigator, () => context.mounted);
  const layer = useRef<HTMLDivElement>(null);
  const viewer = useRef<PhotoSwipe>(null);
  const [current, setCurrent] = useState(index);
  useBackHandler(() => context.close());

  useEffect(() => {
    const opened = openViewer(layer.current!, pictures, index);
    viewer.current = opened;
    layer.current!.focus({ preventScroll: true });
    opened.on('change', () => setCurrent(opened.currIndex));
    opened.on('openingAnimationEnd', () => {
      if (context.mounted) navigator.settled(context);
      else opened.close();
    });
    opened.on('close', () => context.close());
    opened.on('destroy', () => navigator.settled(context));
    return () => {
      // The viewer refuses to be destroyed while it is still opening, unless this is set.
      opened.isDestroying = true;
      opened.destroy();
    };
  }, [context, navigator, pictures, index]);
  useEffect(() => {
    if (!isOpen) viewer.current?.close();
  }, [isOpen]);

  const size = { width: width * STRIP_SCALE, height: height * STRIP_SCALE };
  return (
    <div
      ref={layer}
      className={styles.layer}
      role="dialog"
      aria-modal
      aria-label="Pictures"
      tabIndex={-1}
    >
      <div className={styles.controls} data-open={isOpen || undefined}>
        <button type="button" className={styles.close} onClick={() => context.close()}>
          Close
        </button>
        <div className={styles.strip}>
          {pictures.map(({ url }, picture) => (
            <button
              key={url}
              ref={picture === current ? bringIntoSight : undefined}
              type="button"
              aria-label={`Picture ${picture + 1}`}
              aria-current={picture === current || undefined}
              style={size}
              onClick={() => show(viewer.current, picture)}
            >
              <img src={get100SizeImageUrl(wholeUrl(url))} alt="" />
            </button>
          ))}
        </div>
      </div>
    </div>
  );
}

const bringIntoSight = (button: HTMLElement | null) =>
  button?.scrollIntoView({ inline: 'center', block: 'nearest', behavior: 'smooth' });

/** Slides to the next or the previous picture, and jumps to one further away. */
function show(viewer: PhotoSwipe | null, picture: number): void {
  if (!viewer) return;
  const steps = picture - viewer.currIndex;
  if (Math.abs(steps) === 1) viewer.mainScroll.moveIndexBy(steps, true);
  else viewer.goTo(picture);
}

/** The address of the same picture 100 pixels wide; one without a host is returned unchanged. */
function get100SizeImageUrl(url: string): string {
  const pieces = url.split('/');
  return pieces.length < 3 ? url : pieces.toSpliced(3, 0, 'tr:w-100').join('/');
}
