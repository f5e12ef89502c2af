import type { MyOrderModel } from '@/shop/orders/my_order_model';
import { MyOrderProvider } from '@/shop/orders/my_order_provider';
import { locator } from '@/core/state/registry';
import { ScreenLoad } from '@/core/state/screen_load';

/** One page of the shopper's orders, or of those that match her search. */
export class OrderPageController extends ScreenLoad<MyOrderModel> {
  /** Counted from 0. */
  pageNo = 0;
  /** As the shop has told it last. */
  pageCount = 0;
  private text = '';

  constructor() {
    super(() =>
      this.text
        ? MyOrderProvider.searchAllMyOrder(this.pageNo, this.text)
        : MyOrderProvider.fetchAllMyOrder(this.pageNo),
    );
  }

  /** Without a text, all orders show again, from the first page on. */
  searchMyOrder(text: string): void {
    this.ask(text, 0);
  }

  /** Ends the search, and shows all orders again, on the same page. */
  clearSearch(): void {
    if (this.text) this.ask('', this.pageNo);
  }

  readonly prevPageNo = (): void => {
    if (this.pageNo > 0) this.ask(this.text, this.pageNo - 1);
  };

  readonly nextPageNo = (): void => {
    if (this.pageNo < this.pageCount - 1) this.ask(this.text, this.pageNo + 1);
  };

  protected override adopt(answer: MyOrderModel): void {
    super.adopt(answer);
    this.pageCount = answer.pageCount ?? this.pageCount;
  }

  private ask(text: string, page: number): void {
    this.text = text;
    this.pageNo = page;
    this.answer = undefined;
    void this.load();
  }
}

/** Call when an order has changed: reloads the list of orders if it is open. */
export function reloadOrders(): void {
  if (locator.has(OrderPageController)) void locator.find(OrderPageController).load();
}
