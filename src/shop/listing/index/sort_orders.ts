interface SortOrder {
  name: string;
  /** The search index that has the products in this order. */
  indexName: string;
  /** The index may adapt the order to the shopper's taste. */
  isPersonal: boolean;
  /** A search shows a few products of chosen designers first. */
  isBoosted: boolean;
}

/** The ways to sort a listing, as they are offered. */
export const sortOrders: readonly SortOrder[] = [
  {
    name: 'Popularity',
    indexName: 'Products_popularity_desc',
    isPersonal: true,
    isBoosted: true,
  },
  {
    name: 'New Arrivals',
    indexName: 'Products_productID_desc',
    isPersonal: false,
    isBoosted: true,
  },
  {
    name: 'Price Low to High',
    indexName: 'Products_filterPrice_asc',
    isPersonal: false,
    isBoosted: false,
  },
  {
    name: 'Price High to Low',
    indexName: 'Products_filterPrice_desc',
    isPersonal: false,
    isBoosted: false,
  },
  {
    name: 'Discount High to Low',
    indexName: 'Products_discount_descending',
    isPersonal: false,
    isBoosted: false,
  },
];
