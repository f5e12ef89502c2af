import { html } from '../http/answer';
import type { ShopRequest } from '../http/request';
import { get } from '../http/router';
import { openService } from '../http/service';
import { lostPage, sitePage, sitePaths } from '../site/pages';

/** The pages of the shop's web site that the app opens in its web view. */
export const sitePages = openService([
  ...sitePaths.map((path) => get(`/${path}`, show(path))),
  get('/magazine/:story', show('magazine')),
  get('/v1/static-pages/:slug', (request) => show(request.params.slug ?? '')(request)),
]);

function show(path: string) {
  return ({ url }: ShopRequest) => {
    const page = sitePage(path, url.searchParams.get('view') === 'app');
    return page ? html(page) : html(lostPage(), 404);
  };
}
