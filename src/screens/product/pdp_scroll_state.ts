import { ValueNotifier } from '@/core/state/change_notifier';

/**
 * In pixels: until the page is scrolled this far, the shopper still looks at the product itself.
 */
const FIRST_LOOK = 200;

/** How far the page is scrolled. The app bar fades in with it. */
export class PDPScrollState {
  readonly appBarOpacity = new ValueNotifier(0);
  /** True once the shopper has scrolled on from the product itself. */
  readonly isExploring = new ValueNotifier(false);
  offset = 0;

  listenToScroll(offset: number): void {
    this.offset = offset;
    this.appBarOpacity.value = Math.min(1, Math.max(0, offset / 100));
    if (offset > FIRST_LOOK) this.isExploring.value = true;
  }
}
