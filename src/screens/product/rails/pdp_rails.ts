import type { CuratePdpSingle } from '@/shop/product/rails/curates_pdp_model';
import type { ModelList } from '@/shop/product/model_list';
import { ChangeNotifier } from '@/core/state/change_notifier';
import { recordingFailures } from '@/core/state/screen_load';
import type { PDPBottomProducts } from './pdp_bottom_products';

export interface ProductRail {
  title: string;
  products: ModelList[];
  /** How far it was slid, for when it comes back into sight. */
  slid: number;
}

export interface CuratesRail {
  title: string;
  curates: CuratePdpSingle[];
}

export type Rail = ProductRail | CuratesRail;

type Load = (products: PDPBottomProducts) => Promise<Rail>;

/** The cards draw and report themselves by the name of their rail. */
export function productRail(title: string, products: ModelList[]): ProductRail {
  for (const product of products) product.sourceTitle = title;
  return { title, products, slid: 0 };
}

const thingsOn = (rail: Rail): readonly unknown[] =>
  'curates' in rail ? rail.curates : rail.products;

/** From the top down. */
const loads: Load[] = [
  async (from) => productRail('Best Paired With', await from.getBougthTogetherProducts()),
  async (from) => productRail('Similar Products', await from.getSimilarProducts()),
  async (from) => ({ title: 'Curated By Vemra', curates: await from.getCuratesViewed() }),
  async (from) => productRail('Faster Delivery Styles', await from.getFasterDeliveryStyles()),
  async (from) => productRail('Customer Also Viewed', await from.getCustomerViewed()),
  async (from) => productRail('Recently Viewed', await from.getRecentViewed()),
];

/** Those below wait no longer for one that is on its way. */
const PATIENCE = 1500;

/**
 * The rails below the product, each asked for once. They grow downwards only: one that comes late
 * stands below those that are there, so that nothing ever jumps.
 */
export class PDPRails extends ChangeNotifier {
  rails: readonly Rail[] = [];
  /** So many are on their way. */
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
