import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { NoPictureError } from '@/platform/photos';
import { crashlytics } from '@/platform/services/crashlytics';
import { customSnackBar } from './toast';

/** Tells the shopper that the photo which she chose can't be used. */
export function photoFailed(error: unknown): void {
  if (error instanceof NoPictureError) {
    customSnackBar("This file isn't a picture. Please choose another one.");
    return;
  }
  crashlytics.recordError(error);
  customSnackBar(FAILURE_TEXT);
}
