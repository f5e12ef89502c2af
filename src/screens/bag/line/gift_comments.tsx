/*
 * Offers two tick boxes under the product lines, each of which opens a text field for the order.
 * The texts and the gift flag live in the notes of the shared bag, and every keystroke is written
 * there through bag.note. Whether the special comments are ticked is known only to this component.
 */
import { useState } from 'react';
import { appModel } from '@/core/state/app_models';
import { useModel } from '@/core/state/use_model';
import { CartTracking } from '@/shop/bag/cart_tracking';
import type { PlainEvent } from '@/shop/tracking/events';
import { CustomCheckbox } from '@/core/forms/custom_checkbox';
import { ShoppingContainer } from '../sums/shopping_container';
import { ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';
import styles from './gift_comments.module.css';

/** Gift message and instructions for the whole order. They are sent each time the bag loads. */
export function GiftComments() {
  const bag = appModel(ShoppingBagProv);
  const { isGift, giftMessage, orderInstructions } = useModel(bag, ({ notes }) => notes);
  // The notes have no flag for this box, and an empty text can't tell a ticked box from an
  // unticked one, so the tick is kept here. It is derived from the instructions on the first draw
  // only: saved instructions start it ticked.
  const [hasSpecialComments, setSpecialComments] = useState(orderInstructions !== '');
  const containsGift = () => {
    // isGift is still the value before the tap, so true means that the box is now being unticked.
    tell(isGift ? 'Order Contains Gift Un-checked' : 'Order Contains Gift Checked');
    // The message is emptied in both directions, so unticking leaves no hidden text in the notes
    // that go out with the bag.
    bag.note({ isGift: !isGift, giftMessage: '' });
  };
  const specialComments = () => {
    tell(hasSpecialComments ? 'Special Comment Un-checked' : 'Special Comment Checked');
    setSpecialComments(!hasSpecialComments);
    // As with the gift message, unticking must not leave instructions behind that the shopper no
    // longer sees.
    bag.note({ orderInstructions: '' });
  };
  return (
    <>
      <Comment
        label="This order contains gift?"
        isTicked={isGift}
        onTap={containsGift}
        hint="Gift Comments"
        text={giftMessage}
        onText={(text) => bag.note({ giftMessage: text })}
      />
      <Comment
        label="Special Comments?"
        isTicked={hasSpecialComments}
        onTap={specialComments}
        hint="Special Request Message"
        text={orderInstructions}
        onText={(text) => bag.note({ orderInstructions: text })}
      />
    </>
  );
}

const tell = (event: PlainEvent): void => CartTracking.commonCartTrack(event, 'Gift');

interface CommentProps {
  label: string;
  isTicked: boolean;
  onTap: () => void;
  hint: string;
  /**
   * The field displays exactly this value, so a keystroke shows up only once onText has stored it
   * and the parent has drawn again.
   */
  text: string;
  onText: (text: string) => void;
}

function Comment({ label, isTicked, onTap, hint, text, onText }: CommentProps) {
  return (
    <ShoppingContainer>
      <div className={styles.comment}>
        <CustomCheckbox side="right" checked={isTicked} onTap={onTap}>
          {label}
        </CustomCheckbox>
        {isTicked && (
          <textarea
            placeholder={hint}
            aria-label={hint}
            value={text}
            onChange={({ target }) => onText(target.value)}
          />
        )}
      </div>
    </ShoppingContainer>
  );
}
