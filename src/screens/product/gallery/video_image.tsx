/*
 * Shows the product's video with its controls, or a failure image when it can't be loaded.
 * VideoImage remembers failures and decides whether a Player exists at all; Player owns the video
 * element and hands it to usePlayback, whose result drives the overlay's buttons. Full screen is
 * only a change of styling on the frame, so the same element stays mounted and playback isn't
 * restarted.
 */
import { useRef, useState, type SyntheticEvent } from 'react';
import type { MediaGallery } from '@/shop/product/media_gallery';
import { useBackHandler } from '@/core/navigation/page_context';
import { useConnectivity, useIsOffline } from '@/core/state/connectivity';
import type { ValueNotifier } from '@/core/state/change_notifier';
import { VemraCustomImage } from '@/screens/frame/custom_image';
import { productImages } from '@/images/product';
import { crashlytics } from '@/platform/services/crashlytics';
import { usePlayback } from './use_playback';
import styles from './video_image.module.css';
import { VideoOverLay } from './video_overlay';

interface VideoImageProps {
  item: MediaGallery;
  index: number;
  currentPage: ValueNotifier<number>;
  /** Shown until the video has loaded. */
  picture?: string;
  /** The gallery's width divided by its height. */
  ratio: number;
}

/** The product's video, in the gallery or on the whole screen. */
export function VideoImage(props: VideoImageProps) {
  // Holds the connectivity value at the moment of the failure, not just a flag. Once connectivity
  // changes, the two differ, the Player mounts again and the video gets another try.
  const [failedOn, setFailedOn] = useState<string>();
  const connectivity = useConnectivity();
  const fail = () => {
    const problem = `video-not-opening-state/url-issue :: ${props.item.url ?? 'na'}`;
    crashlytics.recordError(new Error(problem));
    setFailedOn(connectivity);
  };
  if (failedOn === connectivity) {
    return (
      <span className={styles.failure} role="img" aria-label="Video not found">
        <img src={productImages.videoNotFound} alt="" />
      </span>
    );
  }
  // A failure unmounts the Player, which also runs the cleanup in usePlayback, so the global
  // controller no longer points at its element.
  return <Player {...props} onFailure={fail} />;
}

function Player({
  item,
  picture = item.videoThumbnail,
  ratio,
  onFailure,
  ...place
}: VideoImageProps & { onFailure: () => void }) {
  const video = useRef<HTMLVideoElement>(null);
  const playback = usePlayback(video, place);
  const [isEnlarged, setLarge] = useState(false);
  // On the whole screen, the video would cover the page's message that there is no connection.
  const isLarge = !useIsOffline() && isEnlarged;
  const [hasShape, setShape] = useState<'upright' | 'wide'>();
  // While the video fills the screen, back returns to the gallery.
  useBackHandler(isLarge ? () => setLarge(false) : undefined);
  // The dimensions are known only once data has loaded, so no shape is set before that. A video of
  // 1920 by 1080 is wide; a square one counts as upright.
  const measure = ({ currentTarget }: SyntheticEvent<HTMLVideoElement>) =>
    setShape(currentTarget.videoWidth > currentTarget.videoHeight ? 'wide' : 'upright');
  return (
    <div className={styles.frame} data-large={isLarge || undefined}>
      {picture && (
        <VemraCustomImage
          url={picture}
          placeholderUrl={picture}
          ratio={ratio}
          alignment="top"
          eager
        />
      )}
      <video
        ref={video}
        className={styles.video}
        data-shape={hasShape}
        src={item.url}
        loop
        muted
        playsInline
        disablePictureInPicture
        onLoadedData={measure}
        onError={onFailure}
      />
      <VideoOverLay {...playback} isLarge={isLarge} onFullScreen={() => setLarge(!isLarge)} />
    </div>
  );
}
