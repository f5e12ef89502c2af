/** The rooms of decoded pictures, which the next frame shows, and whether these may fade in. */
const decoded = new Map<HTMLElement, boolean>();

/**
 * Shows a picture once it is decoded. It fades in only if the shopper is looking at its place, no
 * small picture stood there, and it was not shown on another page just before.
 */
export async function revealPicture(picture: HTMLImageElement, isNew: boolean): Promise<void> {
  const room = picture.parentElement!;
  await picture.decode().catch(() => undefined);
  if (decoded.size === 0) requestAnimationFrame(revealAll);
  decoded.set(room, isNew && !picture.previousElementSibling);
}

/**
 * Shows the pictures of one frame together, since the browser paints the page anew for each. Sets an
 * attribute, so that React draws nothing again.
 */
function revealAll(): void {
  const rooms = [...decoded];
  decoded.clear();
  const ways = rooms.map(([room, mayFade]) => (mayFade && isSeen(room) ? 'softly' : 'at once'));
  rooms.forEach(([room], index) => (room.dataset.shown = ways[index]));
}

function isSeen(room: HTMLElement): boolean {
  const { top, bottom } = room.getBoundingClientRect();
  return bottom > 0 && top < window.innerHeight;
}
