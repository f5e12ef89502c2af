import { useState, type CSSProperties, type ReactNode, type SyntheticEvent } from 'react';
import { deviceMetrics } from '@/core/state/device_metrics';
import { useConnectivity } from '@/core/state/connectivity';
import { getSizedUrl } from '@/shop/product/media';
import { shellImages } from '@/images/shell';
import { deployment } from '@/platform/deployment';
import styles from './custom_image.module.css';
import { Icon } from '@/core/widgets/icon';
import { expectPicture } from './expected_pictures';
import { lastRatio, rememberRatio } from './picture_ratios';

interface ImageProps {
  url?: string;
  /**
   * The width in CSS pixels at which the picture is shown and requested; by default the screen's.
   */
  width?: number;
  /** Picture pixels for each CSS pixel; by default as many as the screen has. */
  density?: number;
  /** Width divided by height of the reserved room. If left out, the loaded picture decides. */
  ratio?: number;
  /**
   * Names the place of a picture of unknown shape, which keeps the room that its last one needed.
   */
  place?: string;
  /** The width divided by the height to expect at a `place` that has shown no picture yet. */
  usualRatio?: number;
  height?: number;
  fit?: 'cover' | 'fill' | 'contain';
  alignment?: CSSProperties['objectPosition'];
  alt?: string;
  /** For pictures that are on the screen at first; others are only fetched when they come near. */
  eager?: boolean;
}

interface VemraImageProps extends ImageProps {
  /** Shown until the large picture has loaded, in whatever size the phone already has. */
  placeholderUrl?: string;
  showNotFound?: boolean;
}

/** The screen's width, or a share of it, in CSS pixels. */
export const screenWidth = (share = 1): number => (deviceMetrics.deviceWidth || 360) * share;

/** The address of a picture in the size in which it was uploaded. */
export const wholeUrl = (url: string): string =>
  url.startsWith('/') ? deployment.imageOrigin + url : url;

/** The address of a picture in the size that this screen needs. */
function shownUrl(
  url: string,
  width = screenWidth(),
  quality = Math.min(devicePixelRatio, 3),
): string {
  return getSizedUrl(wholeUrl(url), Math.round(width), { quality });
}

const KEPT = 200;
/** The address under which each of the latest pictures was shown; the browser still has those. */
const shownAs = new Map<string, string>();

function rememberShown(url: string, address: string): void {
  shownAs.delete(url);
  shownAs.set(url, address);
  if (shownAs.size > KEPT) shownAs.delete(shownAs.keys().next().value!);
}

/**
 * A picture from the network, as wide as the box around it. The web view can't send our headers
 * with a picture, so its address tells the image host which size the screen needs.
 */
export function CustomImage(props: ImageProps) {
  return <NetworkImage {...props} failure={<ErrorIcon />} />;
}

export function VemraCustomImage({ placeholderUrl, showNotFound, ...props }: VemraImageProps) {
  return (
    <NetworkImage
      {...props}
      placeholder={placeholderUrl && (shownAs.get(placeholderUrl) ?? shownUrl(placeholderUrl, 50))}
      failure={showNotFound ? <NotFound /> : <ErrorIcon />}
    />
  );
}

interface NetworkImageProps extends ImageProps {
  placeholder?: string;
  failure: ReactNode;
}

function NetworkImage({ url, placeholder, failure, ...props }: NetworkImageProps) {
  const {
    width,
    density,
    ratio,
    place,
    usualRatio,
    height,
    fit = 'cover',
    alignment,
    alt = '',
    eager,
  } = props;
  const connectivity = useConnectivity();
  const [failed, setFailed] = useState<string>();
  const [late, setLate] = useState<string>();
  // A failure only counts for this address and connection: with others the picture is tried again.
  const attempt = `${connectivity} ${url}`;
  const room: CSSProperties = { aspectRatio: ratio, height };
  const expected = place ? (lastRatio(place) ?? usualRatio) : undefined;
  const arrived = (event: SyntheticEvent<HTMLImageElement>) => {
    const { naturalWidth, naturalHeight, src } = event.currentTarget;
    if (place) rememberRatio(place, naturalWidth / naturalHeight);
    // Otherwise it would vanish the next time that the connection is lost.
    setFailed(undefined);
    const isNew = shownAs.get(url!) !== src;
    rememberShown(url!, src);
    void reveal(event, isNew);
  };

  if (!url || failed === attempt) {
    return (
      <span className={styles.failure} style={room} role="img" aria-label={alt}>
        {failure}
      </span>
    );
  }
  return (
    <span
      key={url}
      className={styles.room}
      style={room}
      data-own-shape={(!ratio && !height) || undefined}
    >
      {placeholder && (
        <img
          className={styles.placeholder}
          style={{ objectPosition: alignment }}
          src={placeholder}
          alt=""
          decoding="sync"
        />
      )}
      <img
        ref={expectUntilGone}
        className={styles.picture}
        style={{
          objectFit: fit,
          objectPosition: alignment,
          aspectRatio: expected && `auto ${expected}`,
        }}
        src={shownUrl(url, width, density)}
        alt={alt}
        loading={eager ? 'eager' : 'lazy'}
        decoding="async"
        draggable={false}
        onLoad={arrived}
        onError={({ currentTarget }) =>
          currentTarget.complete ? setFailed(attempt) : setLate(url)
        }
      />
      {late === url && (
        <span className={`${styles.failure} ${styles.late}`} aria-hidden>
          {failure}
        </span>
      )}
    </span>
  );
}

/**
 * Stops waiting for a picture that is removed before it has loaded, so that others can load.
 * Chromium would otherwise keep the picture, and its whole page, in memory until it has its answer.
 */
function expectUntilGone(picture: HTMLImageElement) {
  const giveUp = expectPicture(picture);
  return () => {
    giveUp();
    queueMicrotask(() => {
      if (!picture.isConnected && !picture.complete) picture.src = '';
    });
  };
}

/**
 * Shows a picture once it is decoded. It fades in only if the shopper is looking at its place, no
 * small picture stood there, and it was not shown on another page just before. Sets an attribute,
 * so that React draws nothing again.
 */
async function reveal(
  { currentTarget: picture }: SyntheticEvent<HTMLImageElement>,
  isNew: boolean,
): Promise<void> {
  const room = picture.parentElement!;
  await picture.decode().catch(() => undefined);
  const { top, bottom } = room.getBoundingClientRect();
  const isSeen = bottom > 0 && top < window.innerHeight;
  room.dataset.shown = isNew && isSeen && !picture.previousElementSibling ? 'softly' : 'at once';
}

function ErrorIcon() {
  return (
    <svg width="24" height="24" viewBox="0 0 24 24" fill="currentColor" aria-hidden>
      <path d="M12 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20Zm1 15h-2v-2h2Zm0-4h-2V7h2Z" />
    </svg>
  );
}

function NotFound() {
  return (
    <span className={styles.notFound}>
      <Icon src={shellImages.splashVemraLogo} height={28} width={80} tint="var(--outline)" />
      Image Not Found
    </span>
  );
}
