/*
 * Asks the shopper to confirm before something is removed or lost. Each exported function opens a
 * sheet around a small private component, which closes itself through its page context. The two
 * sheets for removing pass the choice on by running a callback, and closing them in another way
 * runs none. The question about leaving a form instead gives its answer as the result of a
 * promise.
 */
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { ProfileButton } from '@/core/widgets/buttons';
import { VemraCustomImage } from '@/screens/frame/custom_image';
import { Icon } from '@/core/widgets/icon';
import { commonImages } from '@/images/common';
import styles from './confirmation_sheets.module.css';
import { FilledCross, floatingBottomSheet, vemraCustomBottomSheet } from './custom_bottom_sheet';

/**
 * Asks whether to remove a line from the bag or to move it to the wishlist. The sheet is closed
 * before either function runs.
 */
export function removeItemFromCart(
  context: PageContext,
  image: string | undefined,
  moveToWishlist: () => void,
  remove: () => void,
): Promise<void> {
  const body = <MoveFromBag image={image} moveToWishlist={moveToWishlist} remove={remove} />;
  // The last argument lets the shopper close this sheet by tapping outside it. The promise
  // resolves on closing, whichever way that happens, and doesn't tell what was chosen.
  return vemraCustomBottomSheet(context, body, 'Move from Bag', true);
}

interface MoveFromBagProps {
  image: string | undefined;
  moveToWishlist: () => void;
  remove: () => void;
}

function MoveFromBag({ image, moveToWishlist, remove }: MoveFromBagProps) {
  const sheet = usePageContext();
  // Returns a click handler instead of acting at once, so both buttons share the order of steps.
  // The sheet goes first because an action may open something of its own.
  const choose = (action: () => void) => () => {
    sheet.close();
    action();
  };
  // The cross only closes the sheet, so the item stays in the bag.
  return (
    <div className={styles.move}>
      <span className={styles.picture}>
        <VemraCustomImage url={image} placeholderUrl={image} width={40} ratio={40 / 62} eager />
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

/**
 * Asks whether to leave a form and lose what was typed. Resolves to undefined if the shopper closes
 * the question without an answer.
 */
export async function saveChanges(
  context: PageContext,
  question = 'Are you sure you want to leave? All details filled will be cleared.',
): Promise<boolean | undefined> {
  // Stays undefined until a button is tapped. Callers must therefore tell undefined (no answer)
  // from false (Cancel), or treat both as staying.
  let leaves: boolean | undefined;
  const body = <UnsavedChanges question={question} onAnswer={(answer) => (leaves = answer)} />;
  // Waits for the sheet to close, not for the answer. No fourth argument is passed, so
  // `isDismissable` is false here, unlike in the sheet for the bag.
  await vemraCustomBottomSheet(context, body, 'Are you sure you want to leave?');
  return leaves;
}

interface UnsavedChangesProps {
  question: string;
  /**
   * Gets true for leaving and false for staying.
   */
  onAnswer: (leaves: boolean) => void;
}

function UnsavedChanges({ question, onAnswer }: UnsavedChangesProps) {
  const sheet = usePageContext();
  const answer = (leaves: boolean) => {
    // The answer is stored before the sheet closes, because closing is what lets `saveChanges` go
    // on and return it.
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

/** Asks before a product is removed from the wishlist. The sheet is closed before `remove` runs. */
export function removeItem(
  context: PageContext,
  image: string | undefined,
  remove: () => void,
): void {
  const body = <RemoveItemSheet image={image} remove={remove} />;
  // The promise is dropped, so a caller learns of the choice only through `remove`. Nothing is
  // called if the shopper cancels.
  void floatingBottomSheet(context, body, 'Remove From Wishlist');
}

interface RemoveItemSheetProps {
  image?: string;
  remove: () => void;
}

function RemoveItemSheet({ image, remove }: RemoveItemSheetProps) {
  const sheet = usePageContext();
  // Only the REMOVE button comes here. The cross and CANCEL close the sheet and leave the wishlist
  // as it is.
  const confirm = () => {
    sheet.close();
    remove();
  };
  return (
    <>
      <div className={styles.remove}>
        <span className={styles.product}>
          <VemraCustomImage url={image} placeholderUrl={image} width={60} ratio={2 / 3} eager />
        </span>
        <div>
          <header>
            <h2>Remove From Wishlist</h2>
            <FilledCross onTap={() => sheet.close()} />
          </header>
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
