/*
 * Draws the viewed products as a grid that can be edited. The state is all in the profile's
 * controller: buttons and tiles call its methods, it notifies, and the section is drawn again from
 * its fields.
 */
import type { ModelList } from '@/shop/product/model_list';
import { usePageContext } from '@/core/navigation/page_context';
import { useModel } from '@/core/state/use_model';
import { track } from '@/shop/tracking/track';
import { screenWidth } from '@/screens/frame/custom_image';
import { Icon } from '@/core/widgets/icon';
import { commonImages } from '@/images/common';
import { HeaderAction, HeaderTitle } from './header_title';
import { ImageBuilder } from './image_builder';
import styles from './keep_shopping_for.module.css';
import type { MyProfileController } from './my_profile_controller';
import { openProduct } from './open_product';
import { Note } from './picture_strip';

/**
 * Limits only what is drawn; the controller keeps the whole list. With 8 products, removing one of
 * the six tiles brings the seventh into view.
 */
const SHOWN = 6;

/** The products that the shopper has viewed last. */
export function KeepShoppingFor({ profile }: { profile: MyProfileController }) {
  const { recent, isEditing, canUndo } = useModel(profile);
  // While editing, the section has to stay even with an empty list. Otherwise removing the last
  // product would also take away "Undo" and "Done", and the removal could be neither taken back
  // nor saved.
  if (recent.length === 0 && !isEditing) return null;
  return (
    <section>
      <HeaderTitle title="Keep shopping for">
        {isEditing ? (
          <>
            <HeaderAction
              label="Undo"
              isActive={canUndo}
              onTap={() => profile.undoRecentRemoved()}
            />
            <HeaderAction label="Done" isActive onTap={() => profile.doneRecentChanges()} />
          </>
        ) : (
          <HeaderAction label="Edit" isActive onTap={() => profile.toggleRecentEdit()} />
        )}
      </HeaderTitle>
      {recent.length === 0 ? (
        <Note text="No more items to remove.">
          <span>Click &apos;Done&apos; to save.</span>
        </Note>
      ) : (
        <ul className={styles.grid}>
          {recent.slice(0, SHOWN).map((product, index) => (
            <Tile
              key={product.id ?? index}
              product={product}
              onRemove={isEditing ? () => profile.removeFromRecent(index) : undefined}
            />
          ))}
        </ul>
      )}
    </section>
  );
}

/**
 * `onRemove` is passed only while editing, and its presence is what shows the remove button. The
 * index it carries also fits the controller's full list, because the drawn part starts at 0.
 */
function Tile({ product, onRemove }: { product: ModelList; onRemove?: () => void }) {
  const context = usePageContext();
  const { name, image, rootCategoryId } = product;
  const remove = () => {
    track('Keep Shopping for Edit Clicked', 'Profile Page', 'Product Removed');
    onRemove?.();
  };
  // The two buttons are siblings, not nested, so a tap on the remove button doesn't open the
  // product as well.
  return (
    <li className={styles.tile}>
      <button
        type="button"
        className={styles.picture}
        aria-label={name}
        onClick={() => openProduct(context, product, 'Profile Page Keep Shopping ')}
      >
        <ImageBuilder
          url={image}
          categoryId={rootCategoryId}
          width={screenWidth(0.5) - 24}
          ratio={1.3}
        />
      </button>
      {onRemove && (
        <button
          type="button"
          className={styles.remove}
          aria-label={`Remove ${name}`}
          onClick={remove}
        >
          <Icon src={commonImages.close} height={14} tint="var(--ink)" />
        </button>
      )}
    </li>
  );
}
