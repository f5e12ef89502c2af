/*
 * Answers questions about products and listings: size charts, companions, tailoring forms, product
 * details, the start of a search and banners. A handler reads the numbers from the path, looks the
 * data up in the catalogue modules and either wraps it in the browse envelope or refuses with a
 * code. Several answers pass through wholeAddresses with the request on their way out.
 */
import { productOf } from '../data/catalogue/all_products';
import { listedProduct } from '../data/catalogue/answers/listed_product';
import { productDetail } from '../data/catalogue/answers/product_detail';
import { customizationForm } from '../data/customization_form';
import { listingBanners } from '../data/listing_banners';
import { preSearch } from '../data/pre_search';
import { PRODUCT_GONE } from '../data/refusals';
import { sizeChart } from '../data/size_charts';
import { json } from '../http/answer';
import { envelope, shopServices } from '../http/envelope';
import type { ShopRequest } from '../http/request';
import { get } from '../http/router';
import { shopService } from '../http/service';
import { wholeAddresses } from '../http/whole_addresses';
import { companionsOf, type Recommendation } from '../recommendations/companions';
import { curatedWith } from '../recommendations/curated';
import { locationOf } from '../state/place';

const { success, refusal } = envelope('browse');

const NO_CHART = 1702;
const NO_TAILOR = 1703;

/** What the shop knows of its products, one by one. */
export const browse = shopService('browse', [
  get('/products/size-chart/:designer/:department/:kind/:range', (request) => {
    // Only designer and kind choose the chart. Department and range belong to the path but have no
    // influence.
    const { designer, kind } = request.params;
    const chart = sizeChart(Number(designer), Number(kind));
    if (!chart) return refusal('These have no sizes to compare.', NO_CHART);
    return success(wholeAddresses(request, chart));
  }),
  get('/products/:id/bought-together', (request) =>
    success({ list: recommended(request, 'together') }),
  ),
  get('/products/:id/customers-also-viewed', (request) => success(recommended(request, 'viewed'))),
  get('/products/curate-exposure-products/:department/:kind/:range', (request) =>
    success(wholeAddresses(request, curatedWith(Number(request.params.kind)))),
  ),
  get('/products/:id/customization-form', (request) => {
    const product = productOf(Number(request.params.id));
    // An unknown product skips the form, so it gets the same refusal as a known product for which
    // there is no form.
    const form = product && customizationForm(product);
    if (!form) return refusal('The tailors of this house take no orders right now.', NO_TAILOR);
    return success(wholeAddresses(request, form));
  }),
  get('/products/:id', (request) => {
    const product = productOf(Number(request.params.id));
    if (!product) return refusal('This piece has left the shop.', PRODUCT_GONE);
    // The detail depends on where the shopper is as well as on the product, so the same id can be
    // answered differently for two places.
    return success(productDetail(product, locationOf(request).code));
  }),
  get('/list/pre-search', (request) => success(wholeAddresses(request, preSearch()))),
  get('/banner/*', (request) => {
    const data = wholeAddresses(request, listingBanners(`/${request.params.rest}`));
    // Built by hand rather than with success, so status and code stand side by side at the top,
    // next to the usual success message of this service.
    return json({ status: 200, code: 200, message: shopServices.browse.success, data });
  }),
]);

/**
 * Both kinds of recommendation hand this same number to companionsOf.
 */
const RAIL = 15;

/**
 * An unknown product gives an empty list, not a refusal. The two callers wrap the result
 * differently: bought-together puts it in an object under list, while customers-also-viewed sends
 * the bare array.
 */
function recommended({ params }: ShopRequest, as: Recommendation) {
  const product = productOf(Number(params.id));
  return product ? companionsOf(product, as, RAIL).map(listedProduct) : [];
}
