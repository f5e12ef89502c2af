/*
 * Chooses between an error, a "nothing found" page, results and suggestions, in that order.
 * SearchViewModel holds two loads, `results` and `proposals`, and the suggestions appear while
 * there is neither an answer nor an error. The page asks the model to retry when the connection
 * returns, and loads the suggestions again when the Search tab is selected.
 */
import { useDeferredValue, useEffect } from 'react';
import { NewAppBar, SEARCH_TITLE } from '@/screens/frame/app_bar';
import { HomeProvider, SEARCH_TAB } from '@/shop/navigation/home_provider';
import { usePageContext } from '@/core/navigation/page_context';
import { appModel } from '@/core/state/app_models';
import { useModel } from '@/core/state/use_model';
import { usePageLife } from '@/core/state/use_page_life';
import { ErrorPage } from '@/screens/frame/error_page';
import { FailedLoad, LoadedBody, useReturnOfConnection } from '@/screens/frame/screen_body';
import styles from './search_page.module.css';
import { SearchViewModel } from './search_view_model';
import { PostSearchBody } from './tabs/post_search_body';
import { PreSearchBody } from './tabs/pre_search_body';
import { TryImageSearch } from './try_image_search';

/** Shows suggestions before the shopper types, and results from then on. */
export default function SearchPage({ isTab = false }: { isTab?: boolean }) {
  const model = appModel(SearchViewModel);
  useFreshProposals(model);
  useReturnOfConnection(() => model.retry());
  // Selects the waiting flag alone; `SearchBody` subscribes to the answer and the error itself.
  const isSearching = useModel(model.results, (results) => results.isWaiting);
  return (
    <>
      {!isTab && <NewAppBar title={SEARCH_TITLE} />}
      <main className={styles.page} aria-busy={isSearching}>
        <SearchBody model={model} />
      </main>
    </>
  );
}

function SearchBody({ model }: { model: SearchViewModel }) {
  const { answer, error } = useModel(model.results);
  // The results are drawn at a lower priority, so that typing stays smooth.
  const found = useDeferredValue(answer);
  // The error isn't deferred, so a failure replaces older results at once.
  if (error !== undefined) return <FailedLoad load={model.results} />;
  // Must be tested before `found`, because an empty result is an answer too. The message uses the
  // words of that answer, since the box may already hold others.
  if (found?.isEmpty) return <NothingFound model={model} words={found.query} />;
  if (found) return <PostSearchBody found={found} />;
  return (
    <LoadedBody load={model.proposals}>
      {(proposed) => <PreSearchBody proposed={proposed} />}
    </LoadedBody>
  );
}

function NothingFound({ model, words }: { model: SearchViewModel; words: string }) {
  const context = usePageContext();
  const searchByPhoto = async () => {
    // Drops the empty answer too, so that suggestions take the place of the message below the
    // sheet.
    model.clearSearchField();
    const { openBottomSheet } = await import('./photo/select_photo');
    openBottomSheet(context);
  };
  return (
    <ErrorPage state="nothingFound" message={`No Result Found for '${words}'`}>
      <TryImageSearch onTap={() => void searchByPhoto()} />
    </ErrorPage>
  );
}

/** The shop's suggestions load again each time that the tab is opened. */
function useFreshProposals(model: SearchViewModel): void {
  usePageLife(() => model.retry());
  useEffect(() => {
    const home = appModel(HomeProvider);
    // React calls the returned function on unmount, which ends the listening.
    return home.addListener(() => {
      // The provider also notifies when another tab is selected, so the index is checked.
      if (home.currentIndex === SEARCH_TAB) void model.getPreSearchData();
    });
  }, [model]);
}
