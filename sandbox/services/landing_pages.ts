/*
 * Looks up a landing page by the rest of the address and answers with its content, a refusal for
 * the closed sale, or a 404 for an unknown key.
 */
import { envelope } from '../http/envelope';
import { get } from '../http/router';
import { shopService } from '../http/service';
import { wholeAddresses } from '../http/whole_addresses';
import { CLOSED_PAGE, landingPageOf } from '../landing/pages';

const { success, refusal, failure } = envelope('staticPages');

/** Any other address of the static-pages service is a landing page, so this service comes last. */
export const landingPages = shopService('staticPages', [
  get('/*', (request) => {
    const key = request.params.rest ?? '';
    if (key === CLOSED_PAGE) return refusal('The private sale has not opened yet.', 1901);
    const page = landingPageOf(key);
    if (!page) return failure(404, 'This page has moved on.');
    // The count is added just for pages that have cards; others go out without the field.
    const cards = 'cards' in page ? { total_cards: page.cards.length } : {};
    return success(wholeAddresses(request, { ...page, ...cards }));
  }),
]);
