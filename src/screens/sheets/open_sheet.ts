import type { PageContext } from '@/core/navigation/page_context';

/** Loads the code of the common sheets. Pages that will probably need one call this early. */
export const loadSheets = () => import('./sheets_chunk');

type Sheets = Awaited<ReturnType<typeof loadSheets>>;

/** Pages on which a sheet was tapped whose code is still loading. */
const waiting = new WeakSet<PageContext>();

/**
 * Opens a sheet over a page. Its code is loaded at the first use; further taps until then are
 * ignored. For a sheet that isn't among the common ones, pass its code as `fetched`. Resolves to the result of
 * `open`.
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
