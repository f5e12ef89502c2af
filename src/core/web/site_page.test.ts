import { beforeEach, expect, it, vi } from 'vitest';
import { HeaderFile } from '@/core/api/header_file';
import { settings } from '@/platform/settings';
import { fetchSitePage } from './site_page';
import { webAddress } from './web_address';

const page = `<head><title>Terms</title></head><a href="#fees">Fees</a>
  <a href="/faqs" target="_blank">FAQs</a> <a href="https://maps.example/x">Map</a>
  <a href="mailto:care@shop.example">Write</a>`;

const fetched = vi.fn<typeof fetch>();

beforeEach(() => {
  fetched.mockReset();
  vi.stubGlobal('fetch', fetched);
  vi.spyOn(HeaderFile.prototype, 'getHeaderDetails').mockResolvedValue({ 'X-Trail-ID': 'trail' });
});

const html = (text: string) => new Response(text, { headers: { 'Content-Type': 'text/html' } });

it('tells the site who asks, and nobody else', async () => {
  fetched.mockResolvedValue(html(page));
  const address = `${settings.siteOrigin}/terms`;
  await fetchSitePage(address);
  expect(fetched).toHaveBeenCalledWith(
    address,
    expect.objectContaining({ headers: { 'X-Trail-ID': 'trail' }, redirect: 'manual' }),
  );
  const others = ['https://elsewhere.example/', address.replace('http:', 'https:')];
  for (const other of others) expect(await fetchSitePage(other)).toBeUndefined();
  expect(fetched).toHaveBeenCalledOnce();
});

it('keeps the links of a framed page alive', async () => {
  fetched.mockResolvedValue(html(page));
  const framed = (await fetchSitePage(`${settings.siteOrigin}/terms?view=app`))!;
  expect(framed).toContain(`<base href="${settings.siteOrigin}/terms?view=app">`);
  expect(framed).toContain('<a href="about:srcdoc#fees">');
  expect(framed).toContain('<a href="/faqs">');
  expect(framed).toContain('<a href="https://maps.example/x" target="_blank">');
  expect(framed).toContain('<a href="mailto:care@shop.example">');
});

it('leaves redirects and other files to the frame', async () => {
  fetched.mockResolvedValueOnce(new Response(null, { status: 204 }));
  fetched.mockResolvedValueOnce(
    new Response('%PDF', { headers: { 'Content-Type': 'application/pdf' } }),
  );
  for (let time = 0; time < 2; time += 1) {
    expect(await fetchSitePage(`${settings.siteOrigin}/size-guide`)).toBeUndefined();
  }
});

it('says so when a page is out of reach or its server fails', async () => {
  fetched.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  fetched.mockResolvedValueOnce(new Response('<h1>Bad Gateway</h1>', { status: 502 }));
  for (const reason of ['Failed to fetch', '502']) {
    await expect(fetchSitePage(`${settings.siteOrigin}/faqs`)).rejects.toThrow(reason);
  }
});

it.each([
  ['/faqs?view=app', `${settings.siteOrigin}/faqs?view=app`],
  ['https://elsewhere.example/a', 'https://elsewhere.example/a'],
])('%s is the page %s', (url, address) => {
  expect(webAddress(url)).toBe(address);
});

it.each(['javascript:alert(1)', 'file:///etc/hosts', 'data:text/html,x', 'http://['])(
  '%s is no page of the web',
  (url) => {
    expect(() => webAddress(url)).toThrow();
  },
);
