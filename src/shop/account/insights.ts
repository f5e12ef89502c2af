import { Owner } from '@/shop/backend/owner';
import { LoginProvider } from './login_provider';

/** What is in the bag and on the wishlist, and whether the shopper wants the shop's e-mails. */
export const insights = new Owner(async () => {
  const { error, data } = await LoginProvider.getBagCount();
  return error === undefined ? data : undefined;
});
