/*
 * Lets the shopper pick an exchange for the same product or another one, then a size. All state
 * lives in the Exchange model: taps call its methods, and the sections below the first question
 * follow from its exchangeSource and product. The data-section values "exchange", "product" and
 * "size" match those that Exchange.problem() returns, so they have to change together.
 */
import { exchnageSourceConst, OTHER_PRODUCT } from '@/shop/orders/request_choices';
import type { ProductData } from '@/shop/product/product_data';
import { usePageContext } from '@/core/navigation/page_context';
import { PDPPage } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { useModel, useValue } from '@/core/state/use_model';
import { launchURLSafariChrome } from '@/shop/links/links';
import { isSoldOut } from '@/shop/product/sizes/sizes';
import { VemraButtons } from '@/core/widgets/buttons';
import { CustomImage } from '@/screens/frame/custom_image';
import { VemraTextFormField } from '@/core/forms/text_form_field';
import { SizeChip, SizeChips } from '@/screens/frame/size_chips';
import { RadioRows } from '../request/radio_rows';
import { RequestSection } from '../request/request_section';
import { bringIntoSight } from '../request/show_problem';
import { deployment } from '@/platform/deployment';
import type { Exchange } from './exchange';
import { exchangeNote } from './exchange_note';
import styles from './exchange_section.module.css';

/** Asks what the shopper wants in exchange for the piece. */
export function ExchangeSection({ exchange }: { exchange: Exchange }) {
  // The two child sections read exchange directly and don't subscribe to it, so they rely on this
  // component rendering again when the model notifies its listeners. While "the same product"
  // loads, exchangeSource is undefined and no row is checked.
  const { exchangeSource, product } = useModel(exchange);
  const title = 'Want to exchange with?';
  return (
    <>
      <RequestSection title={title} note={exchangeNote} section="exchange">
        <RadioRows
          label={title}
          rows={exchnageSourceConst}
          chosen={exchangeSource}
          onChoose={(source) => void exchange.updateExchnageGroup(source)}
        >
          {(source) => source.title}
        </RadioRows>
      </RequestSection>
      {exchangeSource === OTHER_PRODUCT && <ChooseProduct exchange={exchange} />}
      {product && <SelectedProduct key={product.id} exchange={exchange} product={product} />}
    </>
  );
}

const shop = new URL(deployment.siteOrigin);

function ChooseProduct({ exchange }: { exchange: Exchange }) {
  const link = useValue(exchange.productLink);
  // Decides whether the button removes or submits. Switching the exchange source drops the product
  // but keeps the link, so a link that is still filled in shows "Submit" again. Emptying the field
  // by hand also brings back "Submit", even though the product is still held.
  const isHeld = exchange.product !== undefined && link !== '';
  return (
    <div ref={bringIntoSight} className={styles.reply} data-section="product">
      <p className={styles.choose}>
        <button type="button" onClick={() => void launchURLSafariChrome(shop.href)}>
          Choose Product
        </button>
        {' - this link will open in browser'}
      </p>
      <div className={styles.link}>
        <VemraTextFormField
          controller={exchange.productLink}
          keyboardType="url"
          noTitle={false}
          hint={`Example - ${shop.host}`}
          fullBox
          maxLine={1}
        />
        <VemraButtons
          label={isHeld ? 'REMOVE' : 'Submit'}
          kind="quiet"
          size="low"
          onTap={() => (isHeld ? exchange.removeLink() : void exchange.submitLink())}
        />
      </div>
    </div>
  );
}

/**
 * The parent keys this by product id, so a different product mounts a new card and the ref scrolls
 * it into view. bringIntoSight is one constant function, which React calls on mounting and
 * unmounting; an inline arrow here would scroll on each render. Sizes are compared by identity,
 * which works because Exchange copies the product only shallowly and keeps the same size objects.
 */
function SelectedProduct({ exchange, product }: { exchange: Exchange; product: ProductData }) {
  const context = usePageContext();
  const { url, name, designerName, thumbnailImage, sizes } = product;
  // Applies to the product as a whole, so every chip gets the same value.
  const isGone = isSoldOut(product);
  return (
    <article ref={bringIntoSight} className={`${styles.card} ${styles.reply}`} data-section="size">
      <button
        type="button"
        className={styles.picture}
        aria-label={`See ${name ?? 'the product'} in the shop`}
        disabled={!url}
        onClick={() => url && void routePushTo(context, PDPPage({ url }))}
      >
        <CustomImage url={thumbnailImage} width={80} ratio={2 / 3} alignment="top" />
      </button>
      <div className={styles.product}>
        <span className={styles.designer}>{designerName}</span>
        <span className={styles.name}>{name}</span>
        <h3>Select Size</h3>
        <SizeChips isShaking={false}>
          {sizes?.map((size) => (
            <SizeChip
              key={size.id}
              size={size}
              isSelected={size === exchange.selectedSize}
              isSoldOut={isGone}
              onTap={() => exchange.selSizeExchnage(size)}
            />
          ))}
        </SizeChips>
        {isGone && <p>Sold Out</p>}
      </div>
    </article>
  );
}
