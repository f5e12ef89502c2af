import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';

/** In seconds, unless remote configuration says otherwise. */
const PATIENCE = 5;

/**
 * Pictures that are on their way, and for how many seconds each was near the screen while none
 * arrived.
 */
const expected = new Map<HTMLImageElement, number>();
let clock: ReturnType<typeof setInterval> | undefined;

/**
 * Reports an error for a picture that the image host doesn't begin to send in time; the picture may
 * still arrive later. All missing pictures are checked once a second, so that fast scrolling stays
 * smooth.
 */
export function expectPicture(picture: HTMLImageElement): () => void {
  expected.set(picture, 0);
  clock ??= setInterval(look, 1000);
  return () => void expected.delete(picture);
}

function look(): void {
  const patience = remoteConfigGlobal.getInt('imagetimeout') || PATIENCE;
  // The browser has few connections for pictures: while some arrive, others wait for their turn.
  const isArriving = [...expected.keys()].some(hasBegun);
  for (const [picture, waited] of expected) {
    if (picture.complete) expected.delete(picture);
    else if (!isArriving && isNear(picture)) {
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

/** A picture has a width as soon as its first bytes have arrived. */
const hasBegun = ({ naturalWidth }: HTMLImageElement): boolean => naturalWidth > 0;

/** Within half a screen around the visible part, where the browser has begun to fetch pictures. */
function isNear(picture: HTMLImageElement): boolean {
  // To measure a picture of a page below, the browser would have to lay out that page.
  if (!picture.checkVisibility({ contentVisibilityAuto: true })) return false;
  const { top, right, bottom, left, width } = picture.getBoundingClientRect();
  const isWithin = (start: number, end: number, screen: number) =>
    start < 1.5 * screen && end > -0.5 * screen;
  return width > 0 && isWithin(top, bottom, innerHeight) && isWithin(left, right, innerWidth);
}
