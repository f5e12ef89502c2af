import { quietly } from '@/core/utils/quietly';
import type { PageContext } from '@/core/navigation/page_context';
import { orderAttempt } from '@/shop/shopper/order_attempt';
import { checkCountryChange } from './country_change';
import { checkInAppUpdate } from '@/screens/prompts/in_app_update_check';
import { showPromptLogin } from './login_prompt';

/** Asks what is due when home opens. Each question waits for the answer to the one before. */
export async function askInTurn(context: PageContext, skipLoginPrompt: boolean): Promise<void> {
  void quietly(() => lookForOrder(context));
  const questions = skipLoginPrompt
    ? [checkCountryChange]
    : [checkInAppUpdate, checkCountryChange, showPromptLogin];
  for (const ask of questions) {
    await quietly(() => ask(context));
    await context.onTop();
  }
}

/**
 * Finds out what became of an order that was still being placed when the app or its page closed.
 */
async function lookForOrder({ navigator }: PageContext): Promise<void> {
  if (!orderAttempt.current) return;
  const { watchOrder } = await import('@/screens/checkout/watch_order');
  await watchOrder(navigator);
}
