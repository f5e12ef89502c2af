import { SizeSelection } from '../sizes/size_selection';
import { AddToBagButton } from './add_to_bag_button';
import styles from './size_popup.module.css';

/** Asks for a size where the page's own are out of sight. */
export function SizePopup() {
  return (
    <>
      <SizeSelection inPopup />
      <div className={styles.buttons}>
        <AddToBagButton />
      </div>
    </>
  );
}
