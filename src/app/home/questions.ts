import { quietly } from '@/core/utils/quietly';
import type { PageContext } from '@/core/navigation/page_context';
import { checkCountryChange } from './country_change';
import { checkInAppUpdate } from '@/screens/prompts/in_app_update_check';
import { showPromptLogin } from './login_prompt';

/** Asks what is due when home opens. Each question waits for the answer to the one before. */
export async function askInTurn(context: PageContext, skipLoginPrompt: boolean): Promise<void> {
  const questions = skipLoginPrompt
    ? [checkCountryChange]
    : [checkInAppUpdate, checkCountryChange, showPromptLogin];
  for (const ask of questions) {
    await quietly(() => ask(context));
    await context.onTop();
  }
}
