export interface Address {
  id: number;
  type: string;
  firstname: string;
  email: string;
  mobile_code: string;
  mobile: string;
  address_one: string;
  postal_code: string;
  city_name: string;
  /** None where the shopper typed the state. */
  state_id: number | null;
  state_name: string;
  country_id: number;
  country_name: string;
}

/** What an address is kept and chosen for; "identical" is for both at once. */
export type Purpose = 'shipping' | 'billing' | 'identical';

interface Shelf {
  addresses: Address[];
  /** 0 where there is none. */
  defaultId: number;
  chosenId: number;
}

/** The addresses of one shopper. One that serves for both stands on both shelves. */
export interface AddressBook {
  shipping: Shelf;
  billing: Shelf;
  /** The bill goes where the parcel goes. */
  isIdentical: boolean;
}

const emptyShelf = (): Shelf => ({ addresses: [], defaultId: 0, chosenId: 0 });

export const emptyAddressBook = (): AddressBook => ({
  shipping: emptyShelf(),
  billing: emptyShelf(),
  isIdentical: true,
});

const shelvesFor = ({ shipping, billing }: AddressBook, purpose: Purpose): Shelf[] =>
  purpose === 'identical' ? [shipping, billing] : [purpose === 'shipping' ? shipping : billing];

const allOf = ({ shipping, billing }: AddressBook): Address[] => [
  ...shipping.addresses,
  ...billing.addresses,
];

export const addressOf = (book: AddressBook, id: number): Address | undefined =>
  allOf(book).find((address) => address.id === id);

/** Where the parcel and the bill of the next order go. */
export function chosenAddresses(book: AddressBook) {
  const shipping = addressOf(book, book.shipping.chosenId);
  const billing = book.isIdentical ? shipping : addressOf(book, book.billing.chosenId);
  return { shipping, billing };
}

/** An address as every service tells it. */
export function addressAnswer(book: AddressBook, purpose: 'shipping' | 'billing', kept: Address) {
  return {
    ...kept,
    is_default: kept.id === book[purpose].defaultId ? 1 : 0,
    selected: kept.id === chosenAddresses(book)[purpose]?.id,
    selection_type: book.isIdentical ? 'identical' : purpose,
  };
}

/** Adds an address and chooses it for the next order. */
export function keepAddress(
  book: AddressBook,
  purpose: Purpose,
  entry: Omit<Address, 'id'>,
  isDefault: boolean,
): void {
  const id = Math.max(500, ...allOf(book).map((address) => address.id)) + 1;
  for (const shelf of shelvesFor(book, purpose)) {
    shelf.addresses.push({ ...entry, id });
    if (isDefault) shelf.defaultId = id;
  }
  chooseAddress(book, purpose, id);
}

export function changeAddress(
  book: AddressBook,
  purpose: Purpose,
  changed: Address,
  isDefault: boolean,
): void {
  const { id } = changed;
  for (const shelf of [book.shipping, book.billing]) {
    shelf.addresses = shelf.addresses.map((address) => (address.id === id ? changed : address));
  }
  for (const shelf of shelvesFor(book, purpose)) {
    if (!shelf.addresses.includes(changed)) continue;
    if (isDefault) shelf.defaultId = id;
    else if (shelf.defaultId === id) shelf.defaultId = 0;
  }
}

export function removeAddress({ shipping, billing }: AddressBook, id: number): void {
  for (const shelf of [shipping, billing]) {
    shelf.addresses = shelf.addresses.filter((address) => address.id !== id);
    if (shelf.defaultId === id) shelf.defaultId = 0;
    if (shelf.chosenId === id) shelf.chosenId = shelf.defaultId;
  }
}

/** The id 0 takes a choice back. */
export function chooseAddress(book: AddressBook, purpose: Purpose, id: number): void {
  if (purpose === 'billing') {
    book.billing.chosenId = id;
    book.isIdentical = false;
    return;
  }
  book.shipping.chosenId = id;
  if (purpose === 'identical') book.isIdentical = true;
}
