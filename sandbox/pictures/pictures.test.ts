// @vitest-environment node
import { describe, expect, it } from 'vitest';
import { drawPicture } from './draw';
import { parsePicturePath, picturePath, pictureWidth } from './path';
import { subjects } from './subjects';
import type { PictureRequest } from './request';

/** Whether every tag is closed in its order and no number went wrong. */
function isWellFormed(svg: string): boolean {
  // Names of the elements still open, innermost last. For "<g><path/></g>" g is pushed, path is
  // skipped as it closes itself, and the closing tag pops g again.
  const open: string[] = [];
  for (const [, closing, name, rest] of svg.matchAll(/<(\/?)([a-zA-Z]+)([^<>]*)>/g)) {
    if (closing) {
      if (open.pop() !== name) return false;
    } else if (!rest!.endsWith('/')) {
      open.push(name!);
    }
  }
  // An element left open fails here, and so does a failed calculation, which would show up as a
  // word in the text.
  return open.length === 0 && !/NaN|undefined|Infinity/.test(svg);
}

describe('pictures', () => {
  it.each(subjects)('draws %s as valid SVG in every shape, and the same each time', (subject) => {
    const requests: PictureRequest[] = [
      { name: `${subject}-rose-01`, ratio: 3 / 4 },
      { name: `${subject}-emerald-02-close`, ratio: 1 },
      { name: `banner/${subject}-03`, ratio: 2, room: 'left' },
    ];
    for (const request of requests) {
      const svg = drawPicture(request);
      expect(isWellFormed(svg)).toBe(true);
      // The copy makes sure that equal content is enough, not the same object. Comparing to a
      // boolean keeps a failure from printing two whole drawings.
      expect(drawPicture({ ...request }) === svg).toBe(true);
    }
  });

  it('reads a request back from the path that was made for it', () => {
    // The room is spelled out even where it is 'none', because parsing always fills it in and
    // toEqual would notice the difference. The second name has a slash, spaces and an ampersand,
    // which must survive the encoding.
    const requests: PictureRequest[] = [
      { name: 'lehenga-rose-01', ratio: 3 / 4, room: 'none' },
      { name: 'banner/festive edit & more', ratio: 16 / 9, room: 'bottom' },
    ];
    for (const request of requests) expect(parsePicturePath(picturePath(request))).toEqual(request);
  });

  it('draws something even for paths that were not made for it', () => {
    expect(parsePicturePath('/tr:w-575.0,dpr-2/uploads/product/red-saree.jpg?x=1')).toEqual({
      name: 'product/red-saree',
      ratio: 2 / 3,
      room: 'none',
    });
    // A width of 0 gives the ratio 0, below the accepted 0.2, so the default shape is used. The
    // broken percent escape must not throw either.
    expect(parsePicturePath('/uploads/a/0x9/%E0%A4%A.png').ratio).toBe(2 / 3);
    expect(pictureWidth('/tr:w-575.0,dpr-2/uploads/a.jpg')).toBe(1150);
    // A "w-" counts only within a "tr:" segment, not in a file name.
    expect(pictureWidth('/uploads/w-300.jpg')).toBeUndefined();
  });
});
