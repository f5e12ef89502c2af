import type { PinList } from '@/shop/account/pin_code_list_model';
import { ProfileProvider } from '@/shop/account/profile_provider';
import { ChangeNotifier } from '@/core/state/change_notifier';

const PAUSE_IN_TYPING = 300;
const SHORTEST = 4;

/** Postal codes are written with and without blanks, in capitals and without. */
const plain = (postcode = '') => postcode.replace(/\s/g, '').toLowerCase();

export const isSamePostcode = (one?: string, other?: string): boolean =>
  plain(one) === plain(other);

/** Finds the places of a postal code while it is typed. */
export class PostcodeSearch extends ChangeNotifier {
  /** The places on offer. */
  places: PinList[] = [];
  /** How many places the shop has found. */
  found = 0;
  private pause: ReturnType<typeof setTimeout> | undefined;
  private newest = 0;

  /** `onOnlyMatch` gets the place if it is the only one with the typed postal code. */
  constructor(private readonly onOnlyMatch: (place: PinList) => void) {
    super();
  }

  typed(postcode: string): void {
    this.stop();
    if (postcode.length < SHORTEST) return;
    this.pause = setTimeout(() => void this.search(postcode), PAUSE_IN_TYPING);
  }

  /** Offers nothing any more, and ignores an answer that is still on its way. */
  stop(): void {
    clearTimeout(this.pause);
    this.newest += 1;
    this.offer([]);
  }

  private async search(postcode: string): Promise<void> {
    const turn = this.newest;
    const { data } = await ProfileProvider.autoCompletePincode(postcode);
    if (turn !== this.newest) return;
    const places = data?.list ?? [];
    this.found = places.length;
    const matches = places.filter(({ pincode }) => isSamePostcode(pincode, postcode));
    const [only] = matches.length === 1 ? matches : [];
    if (only) this.onOnlyMatch(only);
    this.offer(places.filter((place) => place !== only));
  }

  private offer(places: PinList[]): void {
    if (places.length === 0 && this.places.length === 0) return;
    this.places = places;
    this.notifyListeners();
  }
}
