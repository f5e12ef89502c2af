import { quietly } from '@/core/utils/quietly';
import type { PageContext } from '@/core/navigation/page_context';
import { orderAttempt } from '@/shop/shopper/order_attempt';
import { checkCountryChange } from './country_change';
import { checkInAppUpdate } from '@/screens/prompts/in_app_update_check';
import { showPromptLogin } from './login_prompt';

/**
 * Asks the questions that are due when home opens. Each one waits for the answer to the one before.
 */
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
 * If an order was still being placed when the app closed or home opened, finds out what became of
 * it.
 */
async function lookForOrder({ navigator }: PageContext): Promise<void> {
  if (!orderAttempt.current) return;
  const { watchOrder } = await import('@/screens/checkout/watch_order');
  await watchOrder(navigator);
}
