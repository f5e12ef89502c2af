import { whileBusy } from '@/core/state/loader';
import { LandingNetworkProvider } from '@/shop/landing/landing_provider';
import { ValueNotifier } from '@/core/state/change_notifier';
import type { Place } from '../../open_block';

/** The entries of a form that goes to the shop's stylists. */
export class FormProvider {
  readonly email = new ValueNotifier('');
  readonly contactNumber = new ValueNotifier('');
  readonly message = new ValueNotifier('');

  /** Returns whether the shop has accepted the form; only then are its fields emptied. */
  async submitWeddingForm({ blockIndex, pageName }: Place, heading = ''): Promise<boolean> {
    const { email, contactNumber, message } = this;
    const accepted = await whileBusy(() =>
      LandingNetworkProvider.submitWeddingOutfit(
        email.value,
        pageName,
        message.value,
        contactNumber.value,
        blockIndex,
        heading,
      ),
    );
    if (accepted) for (const entry of [email, contactNumber, message]) entry.value = '';
    return accepted;
  }
}
