/*
 * Draws the controls over the video and turns taps into calls to its props. Playback, sound and
 * size live in the parent and in usePlayback; the only state here is whether the middle button
 * shows. Icons and captions follow the props, so they change when the parent renders again.
 */
import { useState } from 'react';
import { Icon } from '@/core/widgets/icon';
import { productImages } from '@/images/product';
import { OverlayButton } from './overlay_button';
import styles from './video_overlay.module.css';

interface VideoOverLayProps {
  pdpVideoAutoPlay: boolean;
  isMuted: boolean;
  isLarge: boolean;
  playOrPause: () => void;
  mute: () => void;
  onFullScreen: () => void;
}

/**
 * The buttons over the video. A tap on the video shows or hides the one that stops it; those for
 * sound and size always show.
 */
export function VideoOverLay({
  pdpVideoAutoPlay,
  isMuted,
  isLarge,
  playOrPause,
  mute,
  onFullScreen,
}: VideoOverLayProps) {
  const [isShown, setShown] = useState(false);
  const tapped = () => {
    playOrPause();
    // The prop still has its value from before the tap. Pausing a playing video passes true, so
    // the button stays and offers Play; starting a paused one passes false, so the button
    // disappears from the picture.
    setShown(pdpVideoAutoPlay);
  };
  const { icPause, icPlayButton, icMute, icUnmute, icMinimize, icExpand } = productImages;
  return (
    <>
      <button
        type="button"
        className={styles.surface}
        aria-label="Video controls"
        onClick={() => setShown(!isShown)}
      />
      {isShown && (
        <button
          type="button"
          className={styles.play}
          aria-label={pdpVideoAutoPlay ? 'Pause' : 'Play'}
          onClick={tapped}
        >
          <Icon src={pdpVideoAutoPlay ? icPause : icPlayButton} height={60} />
        </button>
      )}
      <div className={styles.corner}>
        <OverlayButton
          icon={isMuted ? icMute : icUnmute}
          caption={isMuted ? 'Unmute' : 'Mute'}
          onTap={mute}
        />
        <OverlayButton
          icon={isLarge ? icMinimize : icExpand}
          caption="Full Screen"
          onTap={onFullScreen}
        />
      </div>
    </>
  );
}
