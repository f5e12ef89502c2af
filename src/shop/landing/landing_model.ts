/*
 * Turns the answer for a landing page into typed objects and back into JSON.
 * `LandingViewModel.fromJson` reads the envelope and then its `data`, once as blocks and, if it
 * has a layout, again as a page of styles. Blocks nest: the entries of a card are read by the same
 * code as the card itself. Cards are read with one record and written with another, since the two
 * sets of keys differ.
 */
import {
  asObject,
  bool,
  int,
  JsonTypeError,
  list,
  object,
  orFail,
  own,
  readBy,
  record,
  text,
  unlessEmpty,
  type Field,
  type Json,
  type JsonObject,
  type Of,
  type Shape,
} from '@/core/utils/json_record';
import { ModelList } from '@/shop/product/model_list';

/** Text fields whose names are also their keys. */
function textFields<N extends string>(...names: N[]): Record<N, Field<string | undefined>> {
  // `Object.fromEntries` forgets the names in its type, so the cast is needed to return the
  // promised record. `textFields('title', 'url')` gives `{ title: text('title'), url: text('url')
  // }`.
  return Object.fromEntries(names.map((name) => [name, text(name)])) as never;
}

/**
 * Captures the day and, if present, the time with its optional seconds, fraction and zone. A zone
 * is accepted only after a time.
 */
const isoDate = /^(\d{4}-\d\d-\d\d)(?:[T ](\d\d:\d\d(?::\d\d(?:\.\d+)?)?(?:Z|[+-]\d\d:?\d\d)?))?$/;

/** A date. Without a time zone it is in the shopper's own; an empty text counts as absent. */
const date = (key: string): Field<Date | undefined> => ({
  key,
  read(value, source) {
    const written = text(key).read(value, source);
    if (!written) return undefined;
    // A text that doesn't match leaves `day` undefined, which makes an invalid date below. The
    // default time matters: `Date` takes a bare "2026-12-31" as midnight in UTC, but
    // "2026-12-31T00:00" as local midnight.
    const [, day, time = '00:00'] = isoDate.exec(written) ?? [];
    const read = new Date(`${day}T${time}`);
    // Also catches texts that fit the pattern but are no date, such as "0000-00-00 00:00:00".
    if (Number.isNaN(read.getTime())) throw new JsonTypeError('a date', key, value);
    return read;
  },
  // The `Date` itself stays in the written object despite the cast; `JSON.stringify` would turn it
  // into an ISO text in UTC.
  write: (value) => (value ?? null) as unknown as Json,
});

/** The countdown on a banner: its dates, its position and its colour. */
export const BannerTimer = record({
  start_date: date('start_date'),
  end_date: date('end_date'),
  ...textFields('position', 'color'),
});
export type BannerTimer = Of<typeof BannerTimer>;

/**
 * An empty text or an empty object in place of the countdown gives undefined.
 */
const bannerTimer = unlessEmpty(object('banner_timer', BannerTimer));

/** A button under a block. */
export const LandingAllButton = record(textFields('title', 'url', 'url_tag'));
export type LandingAllButton = Of<typeof LandingAllButton>;

const TopMenu = record(textFields('title', 'url', 'url_tag'));
type TopMenu = Of<typeof TopMenu>;

/** A shortcut above the blocks. */
export const BulletMenu = record(textFields('title', 'url', 'url_tag', 'image'));
export type BulletMenu = Of<typeof BulletMenu>;

/**
 * Rounded down to whole seconds: 1790000000900 milliseconds become "1790000000".
 */
const now = () => String(Math.floor(Date.now() / 1000));

/** Seconds since 1970 as a text, from a number or a text. If absent, the current time. */
const timestamp = (key: string) =>
  readBy(key, (value, source) => text(key).read(value, source) ?? now());

/**
 * What is read from a card, apart from `products` and `list`, which `CardLayout.fromJson` adds
 * because they depend on the layout and on the cards themselves.
 */
const cardFields = record({
  ...textFields('layout', 'screen_title', 'image', 'url', 'url_tag', 'heading', 'sub_heading'),
  ...textFields('section_heading', 'section_sub_heading', 'section_description'),
  ...textFields('action_text', 'action_url', 'banner_title', 'title', 'description'),
  view_all: object('view_all', LandingAllButton),
  go_to_blog: object('go_to_blog', LandingAllButton),
  shop_new_arrivals: object('shop_new_arrivals', LandingAllButton),
  shop_sale: object('shop_sale', LandingAllButton),
  banner_timer: bannerTimer,
  following: bool('following'),
  start_timestamp: timestamp('start_timestamp'),
  end_timestamp: timestamp('end_timestamp'),
});

/** One block of a landing page, or one entry of a block. */
export type CardLayout = Of<typeof cardFields> & {
  /** Only a block of products has these: its entries as products. */
  products?: ModelList[];
  list?: CardLayout[];
};

/**
 * The arrow functions look up `CardLayout` only when they are called. It is declared further down,
 * so naming it directly here would throw while the module loads.
 */
const children = list<CardLayout>('list', {
  fromJson: (json) => CardLayout.fromJson(json),
  toJson: (card) => CardLayout.toJson(card),
});

/**
 * Reads the same key as `children`, but takes the entries as products.
 */
const productCards = list<ModelList>('list', ModelList);

/**
 * What is written of a card. The timestamps, the section texts and `products` are among the fields
 * left out, and `shop_new_arrivals` goes out as `shop_arrivals`.
 */
const writtenCard = record({
  ...textFields('layout', 'screen_title', 'image'),
  banner_timer: bannerTimer,
  ...textFields('url', 'url_tag', 'heading', 'sub_heading', 'title'),
  list: children,
  view_all: object('view_all', LandingAllButton),
  shop_sale: object('shop_sale', LandingAllButton),
  shop_new_arrivals: object('shop_arrivals', LandingAllButton),
  go_to_blog: object('go_to_blog', LandingAllButton),
  description: text('description'),
  following: bool('following'),
  action_url: text('action_url'),
});

export const CardLayout: Shape<CardLayout> = {
  fromJson(json) {
    const source = asObject(json);
    const card: CardLayout = cardFields.fromJson(source);
    const ofProducts = card.layout?.includes('products') ?? false;
    // For a block of products the same `list` is read twice, as products here and as cards below.
    // Other blocks get an empty array.
    card.products = ofProducts ? productCards.read(source.list, source) : [];
    card.list = children.read(source.list, source);
    return card;
  },
  toJson: (card) => writtenCard.toJson(card),
};

/**
 * Cards that are present but unreadable, such as `{}` in place of a list, make the whole page
 * fail. A page without the key is accepted, as pages of styles have none.
 */
const LandingData = record({
  ...textFields('tag', 'identifier', 'key'),
  cached: bool('cached'),
  total_cards: int('total_cards'),
  cards: orFail(list('cards', CardLayout)),
  screen_title: text('screen_title'),
  top_menu: list('top_menu', TopMenu),
  bullet_menu: list('bullet_menu', BulletMenu),
  currency_symbol: text('currency_symbol'),
});
type LandingData = Of<typeof LandingData>;

/** A style on a page of styles. */
export const SocialLayoutList = record({
  style_id: int('style_id'),
  ...textFields('url', 'seouri', 'title', 'button_text', 'button_colour'),
  ...textFields('banner_text', 'banner_text_color', 'banner_synopsis', 'banner_synopsis_color'),
  image: text('image'),
  designer_id: int('designer_id'),
  ...textFields('seo_content', 'tags'),
});
export type SocialLayoutList = Of<typeof SocialLayoutList>;

/** A page of styles, which some landing pages show instead of blocks. */
export const SoacialData = record({
  ...textFields('layout', 'title'),
  total_records: int('total_records'),
  total_page: int('total_page'),
  list: list('list', SocialLayoutList),
});
export type SoacialData = Of<typeof SoacialData>;

const envelope = record({ status: int('status'), message: text('message'), error: own<string>() });

/** The answer for a landing page. */
export type LandingViewModel = Of<typeof envelope> & {
  data?: LandingData;
  socialData?: SoacialData;
};

export const LandingViewModel = {
  fromJson(json: unknown): LandingViewModel {
    const source = asObject(json);
    const data = asObject(source.data, 'data');
    // Both parts come from the same `data`, so a page with a layout has `socialData` besides
    // `data`. A layout of null counts as none.
    return {
      ...envelope.fromJson(source),
      data: LandingData.fromJson(data),
      socialData: data.layout == null ? undefined : SoacialData.fromJson(data),
    };
  },
  // `data` goes through its record, while `socialData` is passed on as it is, under a key that
  // `fromJson` doesn't read.
  toJson: ({ data, socialData, ...rest }: LandingViewModel): JsonObject => ({
    ...envelope.toJson(rest),
    data: data ? LandingData.toJson(data) : null,
    listinglayout_data: (socialData ?? null) as Json,
  }),
};
