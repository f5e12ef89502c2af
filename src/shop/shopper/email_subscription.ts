import { ValueNotifier } from '@/core/state/change_notifier';

/** Whether the shopper gets the shop's e-mails, as far as the app knows. */
export const globalEmailSubscribed = new ValueNotifier<boolean | undefined>(undefined);
