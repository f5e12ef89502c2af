import type { PageContext } from '@/core/navigation/page_context';

/** A page that expects a tap soon fetches the code of the sheets ahead. */
export const loadSheets = () => import('./sheets_chunk');

type Sheets = Awaited<ReturnType<typeof loadSheets>>;

/** Pages that wait for the code of a sheet. */
const waiting = new WeakSet<PageContext>();

/**
 * Opens a sheet over a page. Its code is fetched at the first need; whoever taps again meanwhile
 * gets one sheet all the same. A sheet that isn't among the common ones says what to fetch.
 * Resolves to what `open` does.
 */
export async function openSheet<Answer, Code = Sheets>(
  context: PageContext,
  open: (sheets: Code) => Answer,
  fetched?: Promise<Code>,
): Promise<Awaited<Answer> | undefined> {
  if (waiting.has(context)) return undefined;
  waiting.add(context);
  const code = (fetched ?? loadSheets()) as Promise<Code>;
  const sheets = await code.finally(() => waiting.delete(context));
  if (context.navigator.current !== context) return undefined;
  return await open(sheets);
}
