import { ChangeNotifier } from '@/core/state/change_notifier';

/** What stands in the search box, and whether it offers the camera. */
export class SearchViewModel extends ChangeNotifier {
  searchText = '';
  cameraShown = true;

  /** Every change of the field; an empty field offers the camera. */
  setSearchText(text: string): void {
    this.searchText = text;
    if (text) this.hideCameraWidget();
    else this.showCameraWidget();
  }

  showCameraWidget(): void {
    this.cameraShown = true;
    this.notifyListeners();
  }

  hideCameraWidget(): void {
    this.cameraShown = false;
    this.notifyListeners();
  }

  clearSearchField(): void {
    this.setSearchText('');
  }
}
