/*
 * Draws the search box and tells its owner when to search and when to stop. The typed text lives
 * here, while the text of the running search is kept by whoever handles `onSearch`, so the two can
 * differ until the next submit.
 */
import { useState, type FormEvent } from 'react';
import { track } from '@/shop/tracking/track';
import { Icon } from '@/core/widgets/icon';
import { commonImages } from '@/images/common';
import { shellImages } from '@/images/shell';
import { hideKeyBoard } from '@/platform/keyboard';
import styles from './order_search_bar.module.css';

interface OrderSearchBarProps {
  onSearch: (text: string) => void;
  onClear: () => void;
}

/** Searches the orders when the shopper submits the text, not while she types. */
export function OrderSearchBar({ onSearch, onClear }: OrderSearchBarProps) {
  const [text, setText] = useState('');
  const submitted = (event: FormEvent) => {
    // Without this the browser would submit the form itself and load the document anew.
    event.preventDefault();
    hideKeyBoard();
    track('Order Search', 'Order List', text);
    onSearch(text);
  };
  // Ends the search at once, with no submit. Deleting the text by hand only changes the box, and
  // the old results stay until the shopper submits. With `OrderPageController`, submitting an
  // empty text returns to the first page, while this keeps the page number.
  const cleared = () => {
    setText('');
    onClear();
  };
  return (
    <form className={styles.box} role="search" onSubmit={submitted}>
      <Icon src={shellImages.searchGrey} height={18} />
      <input
        type="search"
        enterKeyHint="search"
        placeholder="Search by Product, Designer, Order No"
        aria-label="Search your orders"
        value={text}
        onChange={(event) => setText(event.target.value)}
      />
      {text && (
        <button type="button" aria-label="Clear" onClick={cleared}>
          <Icon src={commonImages.close} height={14} tint="var(--text-quiet)" />
        </button>
      )}
    </form>
  );
}
