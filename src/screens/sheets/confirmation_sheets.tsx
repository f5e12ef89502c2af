import { usePageContext } from '@/core/navigation/page_context';
import { ProfileButton } from '@/core/widgets/buttons';
import { CustomImage } from '@/screens/frame/custom_image';
import { Icon } from '@/core/widgets/icon';
import { commonImages } from '@/images/common';
import styles from './confirmation_sheets.module.css';

interface MoveFromBagProps {
  image: string | undefined;
  moveToWishlist: () => void;
  remove: () => void;
}

export function MoveFromBag({ image, moveToWishlist, remove }: MoveFromBagProps) {
  const sheet = usePageContext();
  const choose = (action: () => void) => () => {
    sheet.close();
    action();
  };
  return (
    <div className={styles.move}>
      <span className={styles.picture}>
        <CustomImage url={image} width={40} ratio={40 / 62} eager />
      </span>
      <div>
        <h2>Move from Bag</h2>
        <p>Are you sure you want to move this item from bag?</p>
      </div>
      <button
        type="button"
        className={styles.cross}
        aria-label="Close"
        onClick={() => sheet.close()}
      >
        <Icon src={commonImages.close} height={16} tint="var(--text-faint)" />
      </button>
      <footer>
        <button type="button" onClick={choose(remove)}>
          REMOVE FROM BAG
        </button>
        <button type="button" onClick={choose(moveToWishlist)}>
          MOVE TO WISHLIST
        </button>
      </footer>
    </div>
  );
}

interface UnsavedChangesProps {
  question: string;
  onAnswer: (leaves: boolean) => void;
}

/** Asks before what was typed is lost. */
export function UnsavedChanges({ question, onAnswer }: UnsavedChangesProps) {
  const sheet = usePageContext();
  const answer = (leaves: boolean) => {
    onAnswer(leaves);
    sheet.close();
  };
  return (
    <div className={styles.unsaved}>
      <p>{question}</p>
      <footer>
        <ProfileButton label="Yes, I want to leave" onTap={() => answer(true)} />
        <ProfileButton label="Cancel" kind="dark" onTap={() => answer(false)} />
      </footer>
    </div>
  );
}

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
      <div className={styles.remove}>
        <span className={styles.product}>
          <CustomImage url={image} width={60} ratio={2 / 3} eager />
        </span>
        <div>
          <h2>Remove From Wishlist</h2>
          <p>Are you sure you want to remove the item from wishlist?</p>
        </div>
      </div>
      <div className={styles.answers}>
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
