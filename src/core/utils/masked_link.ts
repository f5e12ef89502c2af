/**
 * Parameters in which a link of the attribution service carries a link of the shop. The first one
 * counts.
 */
export const wrappingParameters = ['_android_ddl', '_android_dl', '_ddl', '_dl'];

const campaign = ['utm_source', 'utm_medium', 'utm_campaign', 'utm_content', 'utm_term'];
const ids = ['category', 'main_category', 'sub_category', 'designer', 'color', 'occasion', 'size'];
const listing = [...ids.map((name) => `${name}_id`), 'q', 'sort', 'price', 'p', 'page', 'offset'];
const harmless = [...wrappingParameters, ...campaign, ...listing].join('|');

const values = new RegExp(`(?<![?&](?:${harmless}))(=|%(?:25)*3D)[^&#"]*`, 'gi');

/**
 * The link as events and log lines may carry it. The key of a password-reset link gives access to
 * the account, and a gift card's number is money, so only values that are known to be harmless
 * stay. A wrapped link is percent-encoded, once or more: in it, everything from the first value on
 * is masked.
 */
export const maskedLink = (link: string): string => link.replace(values, '$1***');
