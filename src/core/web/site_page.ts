import { HeaderFile } from '@/core/api/header_file';
import { REQUEST_LIMIT } from '@/core/networking/metered_request';
import { requestPage } from '@/platform/page_request';
import { isOfTheSite, webAddressOrNone } from './web_address';

/**
 * A page of the shop's site, fetched with the headers by which the site knows the app: no frame can
 * send them. They go to the site alone. Gives nothing for what a frame has to load by itself, and
 * throws where the page can't be fetched.
 */
export async function fetchSitePage(address: string): Promise<string | undefined> {
  if (!isOfTheSite(address)) return undefined;
  const headers = await new HeaderFile().getHeaderDetails();
  const html = await requestPage(address, { headers, limit: REQUEST_LIMIT });
  return html === undefined ? undefined : framed(html, address);
}

/** Inside a frame the page no longer knows where it came from; its links have to. */
export function framed(html: string, address: string): string {
  const page = new DOMParser().parseFromString(html, 'text/html');
  const base = page.querySelector('base') ?? page.createElement('base');
  base.href = new URL(base.getAttribute('href') ?? '', address).href;
  page.head.prepend(base);
  for (const link of page.querySelectorAll('a[href]')) {
    const href = link.getAttribute('href')!;
    if (href.startsWith('#')) link.setAttribute('href', `about:srcdoc${href}`);
    else keepInside(link, href, base.href);
  }
  return `<!doctype html>${page.documentElement.outerHTML}`;
}

/** Most other sites refuse to be framed; their pages open in the browser. */
function keepInside(link: Element, href: string, base: string): void {
  const address = webAddressOrNone(href, base);
  if (address && !isOfTheSite(address)) link.setAttribute('target', '_blank');
  else link.removeAttribute('target');
}
