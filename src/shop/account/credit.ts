import { getPointsApi } from '@/shop/backend/api_urls';
import { backendCall } from '@/shop/backend/backend_call';
import { commaStringToDouble } from '@/shop/country/prices';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { known } from '@/core/utils/texts';
import { PointsList } from './points_list';

/**
 * The shopper's credit, which comes from gift cards and presents of the shop; undefined if the shop
 * can't be reached.
 */
export const heldCredit = (): Promise<number | undefined> =>
  backendCall<number | undefined>({
    label: 'Getting the credit : ',
    url: getPointsApi(currentShopper.customerId),
    recordTimeout: false,
    quiet: true,
    read(envelope) {
      const { buckets = [] } = PointsList.fromJson(envelope);
      return buckets.reduce((sum, one) => sum + commaStringToDouble(known(one.credit)), 0);
    },
    fail: () => undefined,
  });
