import { ChangeNotifier, ValueNotifier } from '@/core/state/change_notifier';

/** As far as this, the shopper still looks at the product itself. */
const FIRST_LOOK = 200;

/** How far the page is scrolled: the app bar fades in with it. */
export class PDPScrollState extends ChangeNotifier {
  readonly appBarOpacity = new ValueNotifier(0);
  /** The shopper has begun to look for more. */
  readonly isExploring = new ValueNotifier(false);
  offset = 0;

  listenToScroll(offset: number): void {
    this.offset = offset;
    this.appBarOpacity.value = Math.min(1, Math.max(0, offset / 100));
    if (offset > FIRST_LOOK) this.isExploring.value = true;
  }
}
