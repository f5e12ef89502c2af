/*
 * Shows the search box and passes on what the shopper does with it. The text lives in
 * SearchViewModel, so the box follows when another part of the page clears it. Typing informs the
 * view model, submitting opens a search for the text, and the space at the end holds the clear
 * button or, while the box is empty, the camera.
 */
import { useRef, type FormEvent } from 'react';
import { usePageContext } from '@/core/navigation/page_context';
import { appModel } from '@/core/state/app_models';
import { useModel } from '@/core/state/use_model';
import { track } from '@/shop/tracking/track';
import { customSnackBar } from '@/core/popups/toast';
import { Icon } from '@/core/widgets/icon';
import { shellImages } from '@/images/shell';
import { hideKeyBoard } from '@/platform/keyboard';
import { deployment } from '@/platform/deployment';
import styles from './search_bar_app.module.css';
import { faultOf, SearchViewModel } from './search_view_model';
import { useOpenSearch } from './use_open_search';

/** The search box, which stands in place of the Search tab's title. */
export default function SearchBarApp() {
  const context = usePageContext();
  // The input shows the model's text, so without this subscription a typed letter wouldn't appear.
  const model = useModel(appModel(SearchViewModel));
  const openSearch = useOpenSearch();
  const field = useRef<HTMLInputElement>(null);

  const submitted = (event: FormEvent) => {
    // Otherwise the browser would submit the form itself and load the page anew.
    event.preventDefault();
    const text = model.searchText;
    // A text with a fault is neither tracked nor opened; the shopper sees the fault and stays in
    // the box.
    const fault = faultOf(text);
    if (fault) {
      customSnackBar(fault);
      return;
    }
    hideKeyBoard();
    track('View All Products Clicked', 'Search Preview', text);
    openSearch(text, text);
  };
  const cleared = () => {
    model.clearSearchField();
    // The clear button disappears once the text is empty, so the focus goes back to the field for
    // further typing.
    field.current?.focus();
  };
  const openPhotoSearch = async () => {
    track('Image Search Clicked', 'Search Page', 'Image Search');
    // The sheet's code is imported on tap, not along with the search box.
    const { openBottomSheet } = await import('./photo/select_photo');
    openBottomSheet(context);
  };

  return (
    <form className={styles.box} role="search" onSubmit={submitted}>
      <Icon src={shellImages.searchGrey} height={20} />
      <input
        ref={field}
        type="search"
        enterKeyHint="search"
        placeholder="Search for products, designers and more..."
        aria-label="Search"
        value={model.searchText}
        onChange={(event) => model.onSearchQueryChanged(event.target.value)}
      />
      {model.searchText ? (
        <button type="button" className={styles.clear} aria-label="Clear" onClick={cleared}>
          ×
        </button>
      ) : (
        deployment.visualSearchPhotoKey && (
          <button
            type="button"
            className={styles.camera}
            aria-label="Search with a photo"
            onClick={() => void openPhotoSearch()}
          >
            <Icon src={shellImages.searchCameraIcon} height={17} />
          </button>
        )
      )}
    </form>
  );
}
