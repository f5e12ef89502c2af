import { currentShopper } from '@/shop/shopper/current_shopper';
import { UserTrackingDetails } from './user_tracking_details';

/** The id by which the hosted search index knows the shopper. */
export async function getAlgoliaUserToken(): Promise<string> {
  const { isKnown, customerId } = currentShopper;
  return isKnown ? customerId : UserTrackingDetails.getAnonyID();
}
