import type { MediaGallery } from './media_gallery';
import { remoteObject } from '@/shop/config/remote_config_vemra';
import { deployment } from '@/platform/deployment';
import { diagnostic } from '@/core/utils/log';
import { realText } from '@/core/utils/texts';

const uploads = `${deployment.imageDomain}/uploads`;

/**
 * The address of an uploaded picture in the width in which it is shown. Other addresses stay
 * unchanged.
 */
export function getSizedUrl(url: string, width: number, { quality }: { quality?: number } = {}) {
  if (!url.includes(uploads)) return url;
  if (!Number.isFinite(width)) diagnostic('width: infinity');
  const size = Number.isFinite(width) ? `w-${realText(width)}` : '';
  const density = quality === undefined ? '' : `,dpr-${quality}`;
  return url.replace(uploads, `${deployment.imageDomain}/tr:${size}${density}/uploads`);
}

/** Reads a gallery token such as "/uploads/look.mp4|video". */
export function retriveImageMediaGalley(token: string): MediaGallery {
  const [path, mediaType] = token.split('|');
  if (mediaType === undefined) throw new TypeError(`"${token}" names no media type`);
  return { url: deployment.staticMediaOrigin + path, mediaType };
}

function videoSetting(name: 'mute' | 'auto_play'): boolean {
  return remoteObject('pdp_video_config')?.[name] !== false;
}

export const getPdpVideoDefaultMute = (): boolean => videoSetting('mute');
export const getPdpVideoDefaultAutoPlay = (): boolean => videoSetting('auto_play');

/** The place of a product's video in its gallery. */
export function getPdpVideoIndex(): number | undefined {
  const index = remoteObject('pdp_video_config')?.video_index;
  return Number.isInteger(index) ? (index as number) : undefined;
}
