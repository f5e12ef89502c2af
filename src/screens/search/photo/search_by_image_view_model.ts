import { visenzeEventsImageSearch } from '@/shop/tracking/visenze_events';
import { searchIds } from '@/shop/tracking/search_ids';
import type { ProductTypeModel } from '@/shop/product/rails/viseze_model';
import type { PageContext } from '@/core/navigation/page_context';
import { SearchByImage } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { whileBusy } from '@/core/state/loader';
import { ChangeNotifier } from '@/core/state/change_notifier';
import { track } from '@/shop/tracking/track';
import { UserTrackingDetails } from '@/shop/tracking/user_tracking_details';
import { photoFailed } from '@/core/popups/photo_failure';
import { customSnackBar } from '@/core/popups/toast';
import { choosePhoto, compressImage, mayUse } from '@/platform/photos';
import { SearchImageRepo, type PhotoAnswer } from './search_image_repo';

/** Things that the service recognises but the shop doesn't sell. */
const UNSOLD = ['eyewear', 'watch'];

/**
 * Photos from the gallery are made smaller before they are sent; this is enough for the service.
 */
const SENT = { share: 0.7, quality: 25 };

export interface Photo {
  file: File;
  /** The address under which the page shows the photo. */
  url: string;
  width: number;
  height: number;
}

/** The latest search by photo. It is kept when the shopper leaves the page. */
export class SearchByImageViewModel extends ChangeNotifier {
  imageFile: Photo | undefined;
  visezeModel: PhotoAnswer | undefined;
  /** The things recognised on the photo, and the one that was searched for last. */
  productTypes: ProductTypeModel[] = [];
  selectedType: ProductTypeModel | undefined;
  /** The id that the service has given the photo. */
  private imageId: string | undefined;
  private readonly answers = new Map<ProductTypeModel, PhotoAnswer>();
  private isAtWork = false;

  /**
   * If nothing was recognised, the products that the service finds are guesses, and stay hidden.
   */
  get showProducts(): boolean {
    return this.productTypes.length > 0;
  }

  /** Takes or chooses a photo, and opens the page with products that look like it. */
  getImage(context: PageContext, fromCamera: boolean, { retake = false } = {}): Promise<void> {
    return this.once(async () => {
      if (!(await mayUse(fromCamera ? 'camera' : 'photos'))) {
        const { noPermissionGallery } = await import('@/screens/sheets/permission_help');
        noPermissionGallery(context);
        return;
      }
      const place = retake ? 'Product Category Page' : 'Search Page';
      track('Image Search Clicked', place, fromCamera ? 'Click photo' : 'Select photo');
      // The page's code loads while the shopper chooses a photo.
      SearchByImage.kind.preload().catch(() => undefined);
      const chosen = fromCamera ? undefined : await choosePhoto('photos');
      if (!fromCamera && !chosen) return;
      const isFound = await whileBusy(async () => {
        const photo = chosen ? await compressImage(chosen, SENT) : await choosePhoto('camera');
        if (!photo) return false;
        await this.keep(photo);
        return this.searchPhoto();
      });
      if (!isFound || retake) return;
      void UserTrackingDetails.trackScreen('Search by Image');
      void routePushTo(context, SearchByImage());
    });
  }

  /** Searches for one of the things on the photo. */
  chnageBoxes(type: ProductTypeModel): Promise<void> {
    return this.once(async () => {
      this.selectedType = type;
      const known = this.answers.get(type);
      if (known) return this.adopt(known);
      this.notifyListeners();
      await whileBusy(() => this.searchBox(type));
    });
  }

  /** Repeats a search that has failed. */
  retry(): Promise<void> {
    const { selectedType } = this;
    const search = async () => {
      if (selectedType) await this.searchBox(selectedType);
      else await this.searchPhoto();
    };
    return this.once(() => whileBusy(search));
  }

  private async keep(file: File): Promise<void> {
    const url = URL.createObjectURL(file);
    const { width, height } = await calculateImageDimension(url);
    if (this.imageFile) URL.revokeObjectURL(this.imageFile.url);
    this.imageFile = { file, url, width, height };
  }

  private async searchPhoto(): Promise<boolean> {
    this.imageId = undefined;
    this.answers.clear();
    const answer = await this.getImageApiCAll();
    this.imageId = answer.imId;
    this.productTypes = (answer.productTypes ?? []).filter(
      ({ type = '' }) => !UNSOLD.includes(type),
    );
    this.selectedType = this.productTypes[0];
    this.adopt(answer);
    return answer.error === undefined;
  }

  private async searchBox(type: ProductTypeModel): Promise<void> {
    const answer = await this.getImageApiCAll((type.box ?? []).join(','));
    if (answer.error === undefined) this.answers.set(type, answer);
    this.adopt(answer);
  }

  private async getImageApiCAll(box?: string): Promise<PhotoAnswer> {
    const { imageId } = this;
    const photo = this.imageFile!.file;
    const answer = await SearchImageRepo.getSearchByImage({ photo, imageId, box });
    visenzeEventsImageSearch.sendEvent('result_load', { queryId: answer.reqid ?? '' });
    return answer;
  }

  private adopt(answer: PhotoAnswer): void {
    this.visezeModel = answer;
    searchIds.globalVisualSearchReqId = answer.reqid ?? '';
    if (answer.error !== undefined) customSnackBar(FAILURE_TEXT);
    this.notifyListeners();
  }

  /** Ignores taps while a photo is being taken or searched for. */
  private async once(work: () => Promise<void>): Promise<void> {
    if (this.isAtWork) return;
    this.isAtWork = true;
    try {
      await work();
    } catch (error) {
      photoFailed(error);
    } finally {
      this.isAtWork = false;
    }
  }
}

/** The photo's size in pixels, which is the unit of the service's boxes. */
async function calculateImageDimension(url: string): Promise<{ width: number; height: number }> {
  const image = new Image();
  image.src = url;
  await image.decode();
  return { width: image.naturalWidth, height: image.naturalHeight };
}
