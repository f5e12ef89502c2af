import { useEffect, useState, type RefObject } from 'react';
import { usePageContext } from '@/core/navigation/page_context';
import { productVideo } from '@/shop/navigation/router';
import { ValueNotifier } from '@/core/state/change_notifier';
import { useIsOffline } from '@/core/state/connectivity';
import { useModel, useValue } from '@/core/state/use_model';
import { getPdpVideoDefaultAutoPlay, getPdpVideoDefaultMute } from '@/shop/product/media';
import { useOnScreen } from '@/core/scrolling/use_on_screen';
import { lifecycle } from '@/platform/lifecycle';

/** Whether the shopper has muted videos, on any product; undefined until she has chosen. */
const pdpVideoMute = new ValueNotifier<boolean | undefined>(undefined);

interface Place {
  currentPage: ValueNotifier<number>;
  index: number;
}

/**
 * Plays a video only while the shopper can see it: not when it is scrolled or swiped away or
 * covered by a page or sheet, not without a connection, and not while she is in another app.
 */
export function usePlayback(video: RefObject<HTMLVideoElement | null>, place: Place) {
  const { currentPage, index } = place;
  const [pdpVideoAutoPlay, setAutoPlay] = useState(getPdpVideoDefaultAutoPlay);
  const isMuted = useValue(pdpVideoMute) ?? getPdpVideoDefaultMute();
  const isSeen = useCanBeSeen(video);
  const isCurrent = useModel(currentPage, ({ value }) => value === index);
  const isPlaying = pdpVideoAutoPlay && isCurrent && isSeen;

  // Swiping back to the video starts it, even if the shopper had stopped it.
  useEffect(
    () => currentPage.addListener(() => setAutoPlay(currentPage.value === index)),
    [currentPage, index],
  );
  useEffect(() => {
    const player = video.current!;
    player.muted = isMuted;
    if (isPlaying) void play(player);
    else player.pause();
  }, [video, isPlaying, isMuted]);
  useEffect(() => {
    const player = video.current!;
    const controller = {
      get isPlaying() {
        return !player.paused;
      },
      pause: () => player.pause(),
    };
    productVideo.globalPdpVideoController = controller;
    return () => {
      if (productVideo.globalPdpVideoController !== controller) return;
      productVideo.globalPdpVideoController = undefined;
    };
  }, [video]);

  return {
    pdpVideoAutoPlay,
    isMuted,
    playOrPause: () => setAutoPlay(!pdpVideoAutoPlay),
    mute: () => {
      pdpVideoMute.value = !isMuted;
    },
  };
}

/** Browsers only start an unmuted video after a tap. */
async function play(player: HTMLVideoElement): Promise<void> {
  try {
    await player.play();
  } catch (error) {
    if ((error as Error).name !== 'NotAllowedError' || player.muted) return;
    pdpVideoMute.value = true;
  }
}

function useCanBeSeen(video: RefObject<HTMLVideoElement | null>): boolean {
  const context = usePageContext();
  const { navigator } = context;
  const isOnTop = useModel(navigator, () => navigator.current === context);
  const isOnScreen = useOnScreen(video, 0.5);
  const isOnline = !useIsOffline();
  const [isResumed, setResumed] = useState(true);
  useEffect(() => lifecycle.onChange((state) => setResumed(state === 'resumed')), []);
  return isOnTop && isOnScreen && isOnline && isResumed;
}
