import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';

/** In seconds, unless remote configuration says otherwise. */
const PATIENCE = 5;

/** Pictures that the image host hasn't begun to send, and for how many seconds they were wanted. */
const expected = new Map<HTMLImageElement, number>();
let clock: ReturnType<typeof setInterval> | undefined;

/**
 * A picture that the image host doesn't answer for in time counts as failed, though it may come yet.
 * A look a second at those that are missing leaves the frames of a fling alone.
 */
export function expectPicture(picture: HTMLImageElement): () => void {
  expected.set(picture, 0);
  clock ??= setInterval(look, 1000);
  return () => void expected.delete(picture);
}

function look(): void {
  const patience = remoteConfigGlobal.getInt('imagetimeout') || PATIENCE;
  for (const [picture, waited] of expected) {
    // The size is known with the first bytes.
    if (picture.complete || picture.naturalWidth > 0) expected.delete(picture);
    else if (isNear(picture)) {
      expected.set(picture, waited + 1);
      if (waited < patience) continue;
      expected.delete(picture);
      picture.dispatchEvent(new Event('error'));
    }
  }
  if (expected.size > 0) return;
  clearInterval(clock);
  clock = undefined;
}

/** Within half a screen: the browser has begun to fetch it by then. */
function isNear(picture: HTMLImageElement): boolean {
  const { top, right, bottom, left, width } = picture.getBoundingClientRect();
  const isWithin = (start: number, end: number, screen: number) =>
    start < 1.5 * screen && end > -0.5 * screen;
  return width > 0 && isWithin(top, bottom, innerHeight) && isWithin(left, right, innerWidth);
}
