import { Camera, CameraDirection, CameraResultType, CameraSource } from '@capacitor/camera';
import { Capacitor } from '@capacitor/core';

export type PhotoSource = 'camera' | 'photos';

/** Asks the shopper for permission if she hasn't given it yet. */
export async function mayUse(source: PhotoSource): Promise<boolean> {
  const before = await Camera.checkPermissions().catch(() => undefined);
  // A browser asks by itself, once the camera is opened.
  if (!Capacitor.isNativePlatform()) return before?.[source] !== 'denied';
  if (before?.[source] === 'granted') return true;
  const after = await Camera.requestPermissions({ permissions: [source] });
  return after[source] === 'granted' || after[source] === 'limited';
}

const sources = { camera: CameraSource.Camera, photos: CameraSource.Photos };

/** One photo in its full size, or nothing where the shopper leaves without one. */
export async function choosePhoto(source: PhotoSource): Promise<File | undefined> {
  const options = {
    source: sources[source],
    direction: CameraDirection.Rear,
    resultType: CameraResultType.Uri,
    webUseInput: true,
  };
  const photo = await Camera.getPhoto(options).catch((error: Error) => {
    if (error.message.includes('cancelled')) return undefined;
    throw error;
  });
  if (!photo) return undefined;
  const address = photo.webPath!;
  const file = await (await fetch(address)).blob();
  URL.revokeObjectURL(address);
  const chosen = new File([file], `photo.${photo.format}`, { type: file.type });
  // A camera that is held sideways only notes that in the file. The phone's plugin has already
  // turned the picture; in a browser it is drawn anew, upright.
  const isTurned = source === 'photos' || Capacitor.isNativePlatform();
  return isTurned ? chosen : compressImage(chosen, { share: 1, quality: 90 });
}

/** The chosen file is not a picture, or not one that can be read. */
export class NoPictureError extends Error {}

interface Compression {
  /** The new length of each side as a share of the old one: 0.5 halves both. */
  share: number;
  /** Of the JPEG, up to 100. */
  quality: number;
}

/** Draws a picture anew as it is seen: upright, smaller, and as a JPEG. */
export async function compressImage(file: File, { share, quality }: Compression): Promise<File> {
  const picture = await createImageBitmap(file).catch((cause: unknown) => {
    throw new NoPictureError(`A file of the type "${file.type}" is no picture`, { cause });
  });
  const canvas = new OffscreenCanvas(
    Math.max(1, Math.round(picture.width * share)),
    Math.max(1, Math.round(picture.height * share)),
  );
  const brush = canvas.getContext('2d')!;
  // A JPEG has no transparency: without this ground, transparent parts would turn black.
  brush.fillStyle = '#fff';
  brush.fillRect(0, 0, canvas.width, canvas.height);
  brush.imageSmoothingQuality = 'high';
  brush.drawImage(picture, 0, 0, canvas.width, canvas.height);
  picture.close();
  const drawn = await canvas.convertToBlob({ type: 'image/jpeg', quality: quality / 100 });
  return new File([drawn], 'photo.jpg', { type: drawn.type });
}
