/*
 * Fetches lists of designers, and lets a shopper follow or unfollow one. Both kinds of list go
 * through `fetchDesigners`, which asks a second time when the first answer is unusable. The calls
 * about the shopper's own designers check first that she is signed in, because their requests are
 * built from `currentShopper`.
 */
import { designerFollowUn, designersApi, myDesignerApi } from '@/shop/backend/api_urls';
import { DesignerModel } from './designer_model';
import { Owner } from '@/shop/backend/owner';
import type { PageContext } from '@/core/navigation/page_context';
import {
  backendCall,
  dataMessage,
  errorOf,
  topMessage,
  type Failure,
} from '@/shop/backend/backend_call';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { LOGGED_OUT, ToastMsg } from '@/shop/account/toast_msg';
import { isSentToSignIn } from '@/shop/account/profile_provider';
import { known } from '@/core/utils/texts';

/** The shop's designers, and those whom a shopper follows. */
export const DesignerProvider = {
  getDesigners(
    kind: 'designers' | 'featured-designers',
    filterId?: string,
  ): Promise<DesignerModel> {
    return fetchDesigners('Looking for Designer : ', designersApi(kind, filterId));
  },

  async getFollowingDesigners(context: PageContext, filterId?: string): Promise<DesignerModel> {
    if (await isSentToSignIn(context)) return { error: LOGGED_OUT };
    const url = myDesignerApi(currentShopper.customerId, filterId);
    return fetchDesigners('My Followed Designer : ', url, true);
  },

  /** Gives true if the shop has saved the change. */
  async followUnfollowDesigner(
    context: PageContext,
    isFollow: boolean,
    designerId: number,
  ): Promise<boolean> {
    if (await isSentToSignIn(context)) return false;
    // The check in `changes` gives true once her list agrees with the wish, otherwise undefined,
    // never false. For designer 42, following needs 42 in the set and unfollowing needs it absent.
    return backendCall<boolean>({
      label: 'Following designer : ',
      method: 'POST',
      url: designerFollowUn(isFollow, designerId),
      body: { email: known(currentShopper.details?.email) ?? '' },
      answerText: topMessage,
      changes: followed.change(
        `you ${isFollow ? 'follow' : 'still follow'} this designer`,
        (designers) => designers.has(designerId) === isFollow || undefined,
      ),
      read(envelope) {
        ToastMsg.getLoginSuccess(dataMessage(envelope) ?? '');
        return true;
      },
      fail: () => false,
    });
  },
};

/** The ids of the designers that the shopper follows. */
const followed = new Owner(async () => {
  // Built on each call, so that it holds the customer id of the shopper at that moment.
  const url = myDesignerApi(currentShopper.customerId);
  const { designers } = await fetchDesigners('My Followed Designer : ', url, true);
  // A failed fetch has no `designers` and gives undefined. An empty set would claim that she
  // follows nobody.
  return designers && new Set([...designers.values()].flat().map(({ id }) => id));
});

/**
 * Only these two kinds of failure lead to a second request; the others are given to the caller at
 * once.
 */
const hasAnswered = ({ kind }: Failure): boolean => kind === 'answered' || kind === 'refused';

/** If the answer is no list, asks once more before the shopper reads about a failure. */
async function fetchDesigners(
  label: string,
  url: string,
  areFollowed?: boolean,
  isAgain = false,
): Promise<DesignerModel> {
  // `fail` may return the promise of the second call; being async, this function resolves it into
  // its own result.
  return backendCall<DesignerModel | Promise<DesignerModel>>({
    label,
    url,
    answerText: dataMessage,
    // Silent only when a repeat follows, so the shopper sees at most one toast for both attempts.
    quiet: (failure) => !isAgain && hasAnswered(failure),
    read: (envelope) => DesignerModel.fromJson(envelope, areFollowed),
    fail(failure) {
      if (!hasAnswered(failure)) return errorOf(failure);
      return isAgain ? { error: FAILURE_TEXT } : fetchDesigners(label, url, areFollowed, true);
    },
  });
}
