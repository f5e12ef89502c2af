import { rebuildApp } from '@/app/restart';
import { globalData } from '@/core/global/global_data';
import { NavigationService } from '@/core/navigation/navigation_service';
import type { PageContext } from '@/core/navigation/navigator/page_context';
import { loadingView, popOutloadingView } from '@/core/networking/loader';
import { locator } from '@/core/state/registry';
import type { CountrySelectBloc } from '@/core/streams/country_select_bloc';
import { diagnostic } from '@/core/utils/writer';

const ASK_AFTER = 1000;

/** Asks once in a run whether to browse in the country where the shopper is. */
export async function checkCountryChange(context: PageContext): Promise<void> {
  if (globalData.globalCountryChanged) {
    diagnostic('user has viewed that');
    return;
  }
  const { globalCountryCode, globalIpCountryCode } = globalData;
  // A start without a connection has learnt of no browsing country: there is nothing to compare.
  if (
    !globalCountryCode ||
    globalCountryCode.toLowerCase() === globalIpCountryCode?.toLowerCase()
  ) {
    diagnostic('no chnages in country');
    return;
  }
  globalData.globalCountryChanged = true;
  await new Promise((resolve) => setTimeout(resolve, ASK_AFTER));
  await ask(context);
}

async function ask(context: PageContext): Promise<void> {
  // The code behind "Yes" comes with the question: without a connection it couldn't even say so.
  const [{ CustomPopup }, { CountrySelectBloc }] = await Promise.all([
    import('@/core/widgets/popups/custom_popup'),
    import('@/core/streams/country_select_bloc'),
  ]);
  await context.onTop();
  if (!context.mounted) return;
  new CustomPopup().popup2Buttons(
    context,
    () => void changeCountry(context, new CountrySelectBloc()),
  );
}

async function changeCountry(context: PageContext, bloc: CountrySelectBloc): Promise<void> {
  loadingView(context);
  const changed = await bloc.setCountryChange(globalData.globalIpCountryId ?? 99);
  popOutloadingView();
  if (!changed) return;
  bloc.clearAllCountryCurr();
  locator.find(NavigationService).refreshNavigatorKey();
  rebuildApp();
}
