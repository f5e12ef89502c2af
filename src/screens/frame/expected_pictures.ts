import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';

/** In seconds, unless remote configuration says otherwise. */
const PATIENCE = 5;

const timers = new Map<Element, ReturnType<typeof setTimeout>>();

/** The browser fetches a picture before it comes this near to the screen. */
const near = new IntersectionObserver(
  (entries) => {
    for (const { target, isIntersecting } of entries) {
      clearTimeout(timers.get(target));
      const picture = target as HTMLImageElement;
      if (isIntersecting && !picture.complete) {
        const patience = remoteConfigGlobal.getInt('imagetimeout') || PATIENCE;
        timers.set(picture, setTimeout(failUnlessComing, patience * 1000, picture));
      }
    }
  },
  { scrollMargin: '50%' },
);

/** Its size is known as soon as the image host begins to answer. */
function failUnlessComing(picture: HTMLImageElement): void {
  if (!picture.complete && !picture.naturalWidth) picture.dispatchEvent(new Event('error'));
}

/** A picture that the image host doesn't answer for in time counts as failed, though it may come yet. */
export function expectPicture(picture: HTMLImageElement): () => void {
  near.observe(picture);
  return () => {
    near.unobserve(picture);
    clearTimeout(timers.get(picture));
    timers.delete(picture);
  };
}
