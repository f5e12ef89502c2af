/*
 * Loads the countries, lets the shopper filter them by name and asks for confirmation before
 * moving the shop to the chosen one. The loader turns a failed or empty answer into an error for
 * ScreenBody, so SearchList is drawn with countries to choose from. A tap on a row only opens the
 * question; the change itself starts from the popup's callback.
 */
import { useState } from 'react';
import type { CCList } from '@/shop/country/country_currency_list';
import { usePageContext } from '@/core/navigation/page_context';
import { FAILURE_TEXT, type Answer } from '@/core/state/failure_texts';
import { INDIA_ID } from '@/shop/country/country';
import { SelectCountryProvider } from '@/shop/country/select_country_provider';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import { shopInCountry } from '@/shop/country/shop_in_country';
import { ScreenLoad } from '@/core/state/screen_load';
import { containsText } from '@/core/utils/texts';
import { useOwnModel } from '@/core/state/use_model';
import { track } from '@/shop/tracking/track';
import { useScreenView } from '@/screens/frame/use_screen_view';
import { ScreenBody } from '@/screens/frame/screen_body';
import { CustomPopup } from '@/screens/frame/custom_popup';
import { DialogFrame } from '@/core/popups/dialog_frame';
import { SearchField } from '@/core/widgets/search_field';
import styles from './location_selection_page.module.css';

/** Lets the shopper choose the country, and so the currency, that she shops in. */
export function SelectLocationPage() {
  const countries = useOwnModel(() => new ScreenLoad(getAllCountryCurrencies));
  useScreenView('Country & Curreny Selection');
  return (
    <DialogFrame label="Country and currency" className={styles.panel} closeOutside>
      <ScreenBody load={countries}>{({ list = [] }) => <SearchList list={list} />}</ScreenBody>
    </DialogFrame>
  );
}

interface Countries extends Answer {
  list?: CCList[];
}

/**
 * An answer without data gives the general failure text. An empty list is a successful answer, but
 * is returned as an error as well, with the state 'missing', so that the shopper sees a message in
 * place of a bare search field.
 */
async function getAllCountryCurrencies(): Promise<Countries> {
  const answer = await SelectCountryProvider.getCountryCurrency();
  if (!answer?.data) return { error: FAILURE_TEXT };
  if (answer.data.list.length > 0) return answer.data;
  return { error: 'No Country Listed Yet !!', errorState: 'missing' };
}

const NAMELESS = 'NA';

function SearchList({ list }: { list: CCList[] }) {
  const context = usePageContext();
  const [query, setQuery] = useState('');
  // The list is filtered anew at each draw, so only the query is kept as state. A country without
  // a name counts as ''.
  const found = list.filter(({ name = '' }) => containsText(name, query));
  // Compared with a row's position counted from zero: a value of 2 marks the third row shown.
  const lastOfTop = remoteConfigGlobal.getInt('top_country');

  // The inner `= {}` is needed because taking `code` out of a missing currency would throw. Such a
  // country is asked about with 'NA' as its currency.
  const ask = ({ id = INDIA_ID, name = NAMELESS, currency: { code = NAMELESS } = {} }: CCList) => {
    const question = `This will set your destination/region to ${name}, currency to ${code}.\nYou will be redirected to Home Page, if you choose Yes`;
    CustomPopup.redirectToHomePage(context, question, async () => {
      // The event is sent only after the change has succeeded, so a refused attempt isn't counted
      // as a currency change.
      if (await shopInCountry(id)) track('Currency Change', 'Top Bar', code);
    });
  };
  return (
    <>
      <div className={styles.search}>
        <SearchField hint="Country name" text={query} onChange={setQuery} />
      </div>
      <ul className={styles.list}>
        {found.map((country, index) => (
          <li key={country.id ?? index} data-last-of-top={index === lastOfTop || undefined}>
            <button type="button" onClick={() => ask(country)}>
              <span>{country.name ?? NAMELESS}</span>
              <span className={styles.currency}>
                {country.currency?.code ?? NAMELESS} {country.currency?.title ?? NAMELESS}
              </span>
            </button>
          </li>
        ))}
        {found.length === 0 && <li className={styles.none}>Nothing found</li>}
      </ul>
    </>
  );
}
