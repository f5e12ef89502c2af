import { listingBanners } from '../data/listing_banners';
import { json } from '../http/answer';
import { shopServices } from '../http/envelope';
import { get } from '../http/router';
import { shopService } from '../http/service';
import { wholeAddresses } from '../http/whole_addresses';

/** What the shop knows of its products, one by one. */
export const browse = shopService('browse', [
  get('/banner/*', (request) => {
    const data = wholeAddresses(request, listingBanners(`/${request.params.rest}`));
    return json({ status: 200, code: 200, message: shopServices.browse.success, data });
  }),
]);
