import { usePageContext } from '@/core/navigation/navigator/page_context';
import { CustomImage } from '@/core/widgets/custom_image';
import styles from './remove_item_sheet.module.css';

interface RemoveItemSheetProps {
  image?: string;
  remove: () => void;
}

export function RemoveItemSheet({ image, remove }: RemoveItemSheetProps) {
  const sheet = usePageContext();
  const confirm = () => {
    sheet.close();
    remove();
  };
  return (
    <>
      <div className={styles.question}>
        <span className={styles.picture}>
          <CustomImage url={image} width={60} ratio={2 / 3} eager />
        </span>
        <div>
          <h2>Remove From Wishlist</h2>
          <p>Are you sure you want to remove the item from wishlist?</p>
        </div>
      </div>
      <div className={styles.actions}>
        <button type="button" onClick={() => sheet.close()}>
          CANCEL
        </button>
        <button type="button" onClick={confirm}>
          REMOVE
        </button>
      </div>
    </>
  );
}
