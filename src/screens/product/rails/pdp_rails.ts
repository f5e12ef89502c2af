import type { CuratePdpSingle } from '@/shop/product/rails/curates_pdp_model';
import type { ModelList } from '@/shop/product/model_list';
import { ChangeNotifier } from '@/core/state/change_notifier';
import { recordingFailures } from '@/core/state/screen_load';
import type { PDPBottomProducts } from './pdp_bottom_products';

export interface ProductRail {
  title: string;
  products: ModelList[];
  /** How far the row was scrolled sideways, to restore that when it comes back on the screen. */
  slid: number;
}

export interface CuratesRail {
  title: string;
  curates: CuratePdpSingle[];
}

export type Rail = ProductRail | CuratesRail;

type Load = (products: PDPBottomProducts) => Promise<Rail>;

/** Each product carries its rail's title, which decides how its card looks and what it reports. */
export function productRail(title: string, products: ModelList[]): ProductRail {
  for (const product of products) product.sourceTitle = title;
  return { title, products, slid: 0 };
}

const thingsOn = (rail: Rail): readonly unknown[] =>
  'curates' in rail ? rail.curates : rail.products;

/** In the order in which they stand on the page. */
const loads: Load[] = [
  async (from) => productRail('Best Paired With', await from.getBougthTogetherProducts()),
  async (from) => productRail('Similar Products', await from.getSimilarProducts()),
  async (from) => ({ title: 'Curated By Vemra', curates: await from.getCuratesViewed() }),
  async (from) => productRail('Faster Delivery Styles', await from.getFasterDeliveryStyles()),
  async (from) => productRail('Customer Also Viewed', await from.getCustomerViewed()),
  async (from) => productRail('Recently Viewed', await from.getRecentViewed()),
];

/** In milliseconds: after this time a rail no longer waits for the ones above it. */
const PATIENCE = 1500;

/**
 * The rails below the product, each loaded once. New ones are only added at the end, so that
 * nothing moves: a rail that loads late stands below those that are already there.
 */
export class PDPRails extends ChangeNotifier {
  rails: readonly Rail[] = [];
  /** How many rails are loading. */
  waiting = 0;
  private asked = 0;
  private above = Promise.resolve();

  constructor(readonly products: PDPBottomProducts) {
    super();
  }

  get hasMore(): boolean {
    return this.asked < loads.length;
  }

  more(): void {
    const load = loads[this.asked];
    if (!load) return;
    this.asked += 1;
    this.waiting += 1;
    this.above = this.add(load(this.products), this.above);
    this.notifyListeners();
  }

  private async add(loading: Promise<Rail>, above: Promise<void>): Promise<void> {
    const rail = await recordingFailures(loading);
    await Promise.race([above, new Promise((resolve) => setTimeout(resolve, PATIENCE))]);
    this.waiting -= 1;
    if (rail && thingsOn(rail).length > 0) this.rails = [...this.rails, rail];
    this.notifyListeners();
  }
}
