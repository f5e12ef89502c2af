import type { PageContext } from '@/core/navigation/page_context';
import type { CustomBottomSheet } from './custom_bottom_sheet';

/** A page that expects a tap soon fetches the code of the sheets ahead. */
export const loadSheets = () => import('./custom_bottom_sheet');

/** Pages that wait for the code of a sheet. */
const waiting = new WeakSet<PageContext>();

/**
 * Opens a sheet over a page. Its code, and that of its body, is fetched at the first need; whoever
 * taps again meanwhile gets one sheet all the same. Resolves to what `open` does.
 */
export async function openSheet<Answer, Body = undefined>(
  context: PageContext,
  open: (sheets: CustomBottomSheet, body: Body) => Answer,
  fetched?: Promise<Body>,
): Promise<Awaited<Answer> | undefined> {
  if (waiting.has(context)) return undefined;
  waiting.add(context);
  const code = Promise.all([loadSheets(), fetched]).finally(() => waiting.delete(context));
  const [{ CustomBottomSheet }, body] = await code;
  if (context.navigator.current !== context) return undefined;
  return await open(new CustomBottomSheet(), body as Body);
}
