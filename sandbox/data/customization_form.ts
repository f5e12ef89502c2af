import { sizeTokens } from './catalogue/answers/size_tokens';
import { inEveryMarket, priceIn } from './catalogue/prices';
import { productPath, type Product } from './catalogue/product';
import { shadeCards } from './shade_cards';
import { sizeChart } from './size_charts';

const MADE_AS_IT_IS = 100_714;
const NO_TAILOR = 100_715;

const measure = (name: string, label = name) => ({ name, label, numeric: true });
const wish = (name: string) => ({ name, label: name, numeric: false });

const questions = [
  measure('Chest'),
  measure('Waist'),
  measure('Hips'),
  measure('Shoulder'),
  measure('Length', 'Length from the shoulder'),
  wish('Sleeves'),
  wish('Neckline'),
];

/** What the tailors ask before they make a piece for one shopper alone. */
export function customizationForm(product: Product) {
  const { id, name, designer, range, isCustomizable, shade } = product;
  if (!isCustomizable || id === NO_TAILOR) return undefined;
  const { kind } = range;
  const isOpenToWishes = id !== MADE_AS_IT_IS;
  return {
    id: String(id),
    product_id: id,
    name,
    url: productPath(product),
    designer_id: designer.id,
    parent_designer_id: designer.id,
    designer_name: designer.name,
    category_id: kind.id,
    category_name: kind.name,
    color_names: [shade.name],
    customizable: true,
    customizable_size: isOpenToWishes,
    customizable_color: isOpenToWishes,
    measurement_attributes: isOpenToWishes ? questions : [],
    size_chart: sizeChart(designer.id, kind.id) ?? null,
    extra_delivery_days: 10,
    neelam_shade_cards: isOpenToWishes ? shadeCards : [],
    ...inEveryMarket((market) => {
      const { list, toPay, off } = priceIn(market, product);
      return {
        product_price: list,
        filter_price: toPay,
        discount_percent: off,
        size_act_token: sizeTokens(product, market),
      };
    }),
  };
}
