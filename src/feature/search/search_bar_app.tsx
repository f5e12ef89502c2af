import { useRef, type FormEvent } from 'react';
import { usePageContext } from '@/core/navigation/navigator/page_context';
import { PLPDesignView } from '@/core/navigation/pages';
import { routePushTo } from '@/core/navigation/router';
import { appModel } from '@/core/state/app_models';
import { useModel } from '@/core/state/use_model';
import { track } from '@/core/tracking/track';
import { searchUrl } from '@/core/utils/links';
import { stringFormalCase } from '@/core/utils/texts';
import { customSnackBar } from '@/core/utils/toast_msg';
import { Icon } from '@/core/widgets/icon';
import { shellImages } from '@/images/shell';
import { hideKeyBoard } from '@/platform/keyboard';
import styles from './search_bar_app.module.css';
import { faultOf, SearchViewModel } from './search_view_model';

/** The search box that is the Search tab's title. */
export default function SearchBarApp() {
  const context = usePageContext();
  const model = useModel(appModel(SearchViewModel));
  const field = useRef<HTMLInputElement>(null);

  const submitted = (event: FormEvent) => {
    event.preventDefault();
    const text = model.searchText;
    const fault = faultOf(text);
    if (fault) {
      customSnackBar(fault);
      return;
    }
    hideKeyBoard();
    track('View All Products Clicked', 'Search Preview', text);
    void routePushTo(
      context,
      PLPDesignView({ name: stringFormalCase(text), url: searchUrl(text) }),
    );
  };
  const cleared = () => {
    model.clearSearchField();
    field.current?.focus();
  };
  const openPhotoSearch = async () => {
    track('Image Search Clicked', 'Search Page', 'Image Search');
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
        <button
          type="button"
          className={styles.camera}
          aria-label="Search with a photo"
          onClick={() => void openPhotoSearch()}
        >
          <Icon src={shellImages.searchCameraIcon} height={17} />
        </button>
      )}
    </form>
  );
}
