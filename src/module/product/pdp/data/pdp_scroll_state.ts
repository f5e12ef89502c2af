import { ChangeNotifier, ValueNotifier } from '@/core/state/change_notifier';

/** How far the page is scrolled: the app bar fades in with it. */
export class PDPScrollState extends ChangeNotifier {
  readonly appBarOpacity = new ValueNotifier(0);
  offset = 0;

  listenToScroll(offset: number): void {
    this.offset = offset;
    this.appBarOpacity.value = Math.min(1, Math.max(0, offset / 100));
  }
}
