/*
 * Makes the two requests of the search page, one to the index and one to the shop's backend. Both
 * pass a reader for the answer and a builder for the failure, so the caller gets the same model
 * either way.
 */
import { preSearchApi } from '@/shop/backend/api_urls';
import { algoliaBody } from '@/shop/listing/index/index_bodies';
import { backendCall, errorOf } from '@/shop/backend/backend_call';
import { indexCall } from '@/shop/listing/index/index_call';
import { getAlgoliaUserToken } from '@/shop/tracking/user_token';
import { PostSearchModel } from './post_search_model';
import { PreSearchModel } from './pre_search_model';

/** The calls behind the search page. */
export const SearchRepo = {
  async searchAutoComplete(query: string): Promise<PostSearchModel> {
    return indexCall<PostSearchModel>({
      body: algoliaBody(query, await getAlgoliaUserToken()),
      recordTimeout: true,
      // The words travel with their answer, so the page can name them after the box has changed.
      read: (answer) => PostSearchModel.fromJson(answer, query),
      fail: (failure) => new PostSearchModel(failure),
    });
  },

  /** `ahead`: loaded before the shopper has opened the search, so a failure shows no message. */
  getPreSearchData({ ahead }: { ahead: boolean }): Promise<PreSearchModel> {
    return backendCall<PreSearchModel>({
      label: 'Pre-Search : ',
      url: preSearchApi(),
      // Failures of these two kinds stay quiet even when the search is open.
      quiet: ({ kind }) => ahead || kind === 'refused' || kind === 'answered',
      read: PreSearchModel.fromJson,
      fail: (failure) => new PreSearchModel(errorOf(failure)),
    });
  },
};
