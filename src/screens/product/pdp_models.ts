/*
 * Creates the models that one product page owns and shares them through a React context. PDPPage
 * calls useOwnPdpModels and puts the result into PdpModelsProvider, from where the parts take it
 * with usePdp. The models share the provider, so they all see the same product.
 */
import { createContext, use, useRef, useState, type RefObject } from 'react';
import type { PDPPageProps } from '@/shop/navigation/pages';
import { productIdOf } from '@/shop/product/product_detail_provider';
import { useOwnModel } from '@/core/state/use_model';
import { PDPBottomProducts } from './rails/pdp_bottom_products';
import { PDPPromo } from './offers/pdp_promo';
import { PDPProvider } from './pdp_provider';
import { PDPRails } from './rails/pdp_rails';
import { PDPScrollState } from './pdp_scroll_state';
import { PDPSizeSelection } from './sizes/pdp_size_selection';

/** The models that the parts of a product page share. */
export interface PdpModels {
  page: PDPPageProps;
  /** Undefined if the page's address names no product. */
  productId: number | undefined;
  provider: PDPProvider;
  sizeSelection: PDPSizeSelection;
  promo: PDPPromo;
  scrollState: PDPScrollState;
  rails: PDPRails;
  /** The element that scrolls the page. */
  body: RefObject<HTMLElement | null>;
  /** The element with the sizes. */
  sizeSection: RefObject<HTMLElement | null>;
}

/**
 * The order of creation matters: the provider starts the coupons' load and needs promo first,
 * while the sizes and the rails are built on the provider.
 */
export function useOwnPdpModels(page: PDPPageProps): PdpModels {
  const { url, attachQueryId = true, preModel } = page;
  // May be undefined. The page is still set up then, and promo makes no request.
  const productId = productIdOf(url);
  const promo = useOwnModel(() => new PDPPromo(productId));
  const provider = useOwnModel(() => new PDPProvider(url, attachQueryId, promo, preModel));
  const sizeSelection = useOwnModel(() => new PDPSizeSelection(productId, provider));
  // The initialiser runs when the page mounts and its result is kept, so the scroll position and
  // its notifiers survive later renders.
  const [scrollState] = useState(() => new PDPScrollState());
  const rails = useOwnModel(() => new PDPRails(new PDPBottomProducts(provider)));
  const body = useRef<HTMLElement>(null);
  const sizeSection = useRef<HTMLElement>(null);
  return { page, productId, provider, sizeSelection, promo, scrollState, rails, body, sizeSection };
}

export const PdpModelsProvider = createContext<PdpModels | null>(null);

export function usePdp(): PdpModels {
  const models = use(PdpModelsProvider);
  // The context holds null outside a product page. Throwing here spares each caller a check and
  // names the mistake where it happens.
  if (!models) throw new Error('This component must stand on a product page');
  return models;
}
