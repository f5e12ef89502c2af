import { usePageContext } from '@/core/navigation/page_context';
import { PLPDesignView } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { searchUrl } from '@/shop/links/links';
import { stringFormalCase } from '@/core/utils/texts';

/** Opens the listing for the words; `within` narrows it, for example to a category. */
export function useOpenSearch() {
  const context = usePageContext();
  return (title: string, words: string, within?: Record<string, string>): void => {
    const listing = PLPDesignView({ name: stringFormalCase(title), url: searchUrl(words, within) });
    void routePushTo(context, listing);
  };
}
