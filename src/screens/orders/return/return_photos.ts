import type { PageContext } from '@/core/navigation/page_context';
import { whileBusy } from '@/core/state/loader';
import { ChangeNotifier } from '@/core/state/change_notifier';
import { photoFailed } from '@/core/popups/photo_failure';
import { choosePhoto, compressImage, mayUse } from '@/platform/photos';

const MOST_PHOTOS = 3;

/** Photos are made smaller before they are sent; a fault is still visible in this size. */
const SENT = { share: 0.7, quality: 25 };

export interface ReturnPhoto {
  file: File;
  /** The address under which the page shows the photo. */
  url: string;
}

/** The photos of the piece that the shopper returns. */
export class ReturnPhotos extends ChangeNotifier {
  images: readonly ReturnPhoto[] = [];
  private isChoosing = false;

  get hasRoom(): boolean {
    return this.images.length < MOST_PHOTOS;
  }

  /** Lets the shopper add photos from the gallery. */
  async selectImages(context: PageContext): Promise<void> {
    if (this.isChoosing) return;
    this.isChoosing = true;
    try {
      if (await mayUse('photos')) await this.choose();
      else {
        const { noPermissionGallery } = await import('@/screens/sheets/permission_help');
        noPermissionGallery(context);
      }
    } catch (error) {
      photoFailed(error);
    } finally {
      this.isChoosing = false;
    }
  }

  removeImage(image: ReturnPhoto): void {
    URL.revokeObjectURL(image.url);
    this.keep(this.images.filter((other) => other !== image));
  }

  override dispose(): void {
    for (const { url } of this.images) URL.revokeObjectURL(url);
    super.dispose();
  }

  private async choose(): Promise<void> {
    const chosen = await choosePhoto('photos');
    if (!chosen) return;
    const file = await whileBusy(() => compressImage(chosen, SENT));
    this.keep([...this.images, { file, url: URL.createObjectURL(file) }]);
  }

  private keep(images: readonly ReturnPhoto[]): void {
    this.images = images;
    this.notifyListeners();
  }
}
