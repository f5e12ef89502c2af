import type { PageContext } from '@/core/navigation/navigator/page_context';
import type { CustomBottomSheet } from '@/core/widgets/popups/custom_bottom_sheet';

/**
 * Opens a sheet over a page. Its code, and that of its body, is fetched at the first need; whoever
 * taps again meanwhile gets one sheet all the same.
 */
export async function openSheet<Body = undefined>(
  context: PageContext,
  open: (sheets: CustomBottomSheet, body: Body) => unknown,
  fetched?: Promise<Body>,
): Promise<void> {
  const popups = import('@/core/widgets/popups/custom_bottom_sheet');
  const [{ CustomBottomSheet }, body] = await Promise.all([popups, fetched]);
  if (context.navigator.current === context) await open(new CustomBottomSheet(), body as Body);
}
