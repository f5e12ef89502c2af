import { loadingView, popOutloadingView } from '@/core/state/loader';
import { LandingNetworkProvider } from '@/shop/landing/landing_provider';
import { ValueNotifier } from '@/core/state/change_notifier';
import type { Place } from '../../open_block';

/** What a shopper writes to the stylists. */
export class FormProvider {
  readonly email = new ValueNotifier('');
  readonly contactNumber = new ValueNotifier('');
  readonly message = new ValueNotifier('');

  /** True when the shop has taken it; only then are the entries forgotten. */
  async submitWeddingForm({ blockIndex, pageName }: Place, heading = ''): Promise<boolean> {
    const { email, contactNumber, message } = this;
    loadingView();
    const accepted = await LandingNetworkProvider.submitWeddingOutfit(
      email.value,
      pageName,
      message.value,
      contactNumber.value,
      blockIndex,
      heading,
    );
    popOutloadingView();
    if (accepted) for (const entry of [email, contactNumber, message]) entry.value = '';
    return accepted;
  }
}
