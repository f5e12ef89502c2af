/**
 * Shared so that the exchange form and the confirmation page promise the same.
 */
export const exchangeNote =
  'Exchange would be initiated once the item is received by Vemrastyle and quality checks passed.';
