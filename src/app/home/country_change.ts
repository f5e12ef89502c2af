import { rebuildApp } from '@/app/restart';
import { globalData } from '@/core/global/global_data';
import { NavigationService } from '@/core/navigation/navigation_service';
import type { PageContext } from '@/core/navigation/navigator/page_context';
import { loadingView, popOutloadingView } from '@/core/networking/loader';
import { locator } from '@/core/state/registry';
import { diagnostic } from '@/core/utils/writer';

const ASK_AFTER = 1000;

/** Asks once in a run whether to browse in the country where the shopper is. */
export function checkCountryChange(context: PageContext): void {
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
  setTimeout(() => void ask(context), ASK_AFTER);
}

async function ask(context: PageContext): Promise<void> {
  const { CustomPopup } = await import('@/core/widgets/popups/custom_popup');
  if (!context.mounted) return;
  new CustomPopup().popup2Buttons(context, () => void changeCountry(context));
}

async function changeCountry(context: PageContext): Promise<void> {
  const { CountrySelectBloc } = await import('@/core/streams/country_select_bloc');
  const bloc = new CountrySelectBloc();
  loadingView(context);
  const changed = await bloc.setCountryChange(globalData.globalIpCountryId ?? 99);
  popOutloadingView();
  if (!changed) return;
  bloc.clearAllCountryCurr();
  locator.find(NavigationService).refreshNavigatorKey();
  rebuildApp();
}
