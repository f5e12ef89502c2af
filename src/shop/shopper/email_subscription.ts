import { ValueNotifier } from '@/core/state/change_notifier';

/** Whether the shopper wants the shop's e-mails, as she or the shop has last said. */
export const globalEmailSubscribed = new ValueNotifier<boolean | undefined>(undefined);
