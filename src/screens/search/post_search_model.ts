/*
 * Turns the answer to three index queries into the lists of the results page. The first result
 * gives the suggestions, the second the products, facets and query id, and the third the boosted
 * products that lead the list. Facet values are texts with parts between "|", and small readers
 * know which part stands where for their kind of facet.
 */
import { readEach } from '@/core/utils/read_each';
import { ModelList } from '@/shop/product/model_list';
import { ledBy } from '@/shop/listing/index/algolia_search_response';
import type { FacetCounts, IndexAnswer, IndexResult } from '@/shop/listing/index/index_answer';
import { listedProduct } from '@/shop/listing/index/index_products';
import type { SearchItem } from './search_item';

/** Everything that was found for the typed words. */
export class PostSearchModel {
  /** The words that were searched for. */
  query = '';
  queryID = '';
  suggestionsList: string[] = [];
  productsItemList: ModelList[] = [];
  categoryItemList: SearchItem[] = [];
  designerItemList: SearchItem[] = [];
  curatesHotTrendItemList: SearchItem[] = [];
  shopByOccasionItemList: SearchItem[] = [];
  celebrityItemList: SearchItem[] = [];
  /** No product was found. */
  isEmpty = true;
  error?: string;

  constructor(found: Partial<PostSearchModel>) {
    // The defaults above are set by now, so a field that `found` lacks keeps its default. A failed
    // search therefore has empty lists.
    Object.assign(this, found);
  }

  /** The results come in the order in which they were requested. */
  static fromJson({ results }: IndexAnswer, query: string): PostSearchModel {
    const [suggestions, products, boosted] = results as [IndexResult, IndexResult, IndexResult];
    // `isEmpty` is judged by these facets, not by the hits: an answer without facet attributes
    // counts as empty.
    const { hits, queryID, facets = {} } = products;
    // The first value alone becomes the main category, which leads the list with `isSubCat` set.
    // Of '12|Sarees|1|…' and '11|Lehengas|1|…', that is Sarees.
    const [mainCategory] = itemsOf(facets.sub_category_token, categoryOf);
    const categories = itemsOf(facets.category_token, categoryOf);
    return new PostSearchModel({
      query,
      queryID,
      suggestionsList: (suggestions.hits ?? []).map(({ objectID }) => String(objectID)),
      productsItemList: readEach(ledBy(boosted.hits, hits), (hit) =>
        ModelList.fromJson(listedProduct(hit)),
      ),
      categoryItemList: mainCategory
        ? [{ ...mainCategory, isSubCat: true }, ...categories]
        : categories,
      designerItemList: itemsOf(facets.designer_suggestion_token, itemOf),
      curatesHotTrendItemList: itemsOf(facets.curates_token, trendOf).filter(isShown),
      shopByOccasionItemList: itemsOf(facets.shopByOccassion_token, itemOf),
      celebrityItemList: itemsOf(facets.celebName_image, celebrityOf),
      isEmpty: Object.keys(facets).length === 0,
    });
  }
}

type Parts = (string | undefined)[];

/** Each value of an attribute is one text, such as "505|Devika Arul|https://…/505.jpg". */
const itemsOf = (values: FacetCounts = {}, read: (parts: Parts) => SearchItem): SearchItem[] =>
  Object.keys(values).map((value) => read(value.split('|')));

const itemOf = ([id, name, image]: Parts): SearchItem => ({ id, name, image });
/**
 * The third part is skipped: '121|Silk Sarees|12|/silk.jpg' gives the image '/silk.jpg'.
 */
const categoryOf = ([id, name, , image]: Parts): SearchItem => ({ id, name, image });
/** Celebrities have no id, so their name is used. */
const celebrityOf = ([name, image]: Parts): SearchItem => ({ id: name, name, image });

function trendOf([id, name, image, shown]: Parts): SearchItem {
  // A missing or unreadable flag becomes undefined rather than NaN, and `isShown` lets it pass. So
  // '1' and 'soon' are shown, and '0' is hidden.
  const isShow = Number.parseInt(shown ?? '', 10);
  return { id, name, image, isShow: Number.isNaN(isShow) ? undefined : isShow };
}

const isShown = ({ isShow }: SearchItem): boolean => isShow !== 0;
