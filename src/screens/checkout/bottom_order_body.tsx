import { useState, type ReactNode } from 'react';
import { useBackHandler } from '@/core/navigation/page_context';
import { appModel } from '@/core/state/app_models';
import { useModel } from '@/core/state/use_model';
import { Chevron } from '@/core/widgets/chevron';
import { Sh } from '@/core/widgets/shimmer';
import { ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';
import styles from './bottom_order_body.module.css';
import { OrderDetails } from './order_details';

interface BottomOrderBodyProps {
  /** The page's scrolling body, which the panel covers when it opens. */
  children: ReactNode;
  isOpen: boolean;
  onToggle: () => void;
  isLoading?: boolean;
  /** The payment page shows coupons in the panel, and no panel at all while it loads. */
  onPaymentPage?: boolean;
}

/** The body of a checkout page, with the order's details in a panel that slides up over it. */
export function BottomOrderBody({ children, ...panel }: BottomOrderBodyProps) {
  const hasPanel = !(panel.onPaymentPage && panel.isLoading);
  return (
    <div className={styles.body}>
      <div className={styles.page} inert={hasPanel && panel.isOpen}>
        {children}
      </div>
      {hasPanel && (
        <>
          <span className={styles.edge} data-foot />
          <OrderPanel {...panel} />
        </>
      )}
    </div>
  );
}

function OrderPanel(props: Omit<BottomOrderBodyProps, 'children'>) {
  const { isOpen, onToggle, isLoading = false, onPaymentPage = false } = props;
  const [isMoving, setMoving] = useState(false);
  const [wasOpen, setWasOpen] = useState(isOpen);
  if (wasOpen !== isOpen) {
    setWasOpen(isOpen);
    setMoving(true);
  }
  // Back closes an open panel before it leaves the page.
  useBackHandler(isOpen ? onToggle : undefined);
  return (
    <section
      className={styles.panel}
      data-open={isOpen || undefined}
      onTransitionEnd={({ target, currentTarget }) => target === currentTarget && setMoving(false)}
    >
      <OrderTotalCount isOpen={isOpen} onToggle={onToggle} isLoading={isLoading} />
      {(isOpen || isMoving) && (
        <div className={styles.details} inert={!isOpen}>
          <OrderDetails onPaymentPage={onPaymentPage} />
        </div>
      )}
    </section>
  );
}

interface OrderTotalCountProps {
  isOpen: boolean;
  onToggle: () => void;
  isLoading: boolean;
}

function OrderTotalCount({ isOpen, onToggle, isLoading }: OrderTotalCountProps) {
  const items = useModel(appModel(ShoppingBagProv), (bag) => bag.answer?.data?.totalItems ?? 0);
  return (
    <button
      type="button"
      className={styles.header}
      aria-expanded={isOpen}
      disabled={isLoading}
      onClick={onToggle}
    >
      <Sh on={isLoading} width={161}>
        ORDER DETAILS - {items} items
      </Sh>
      <Chevron className={styles.arrow} />
    </button>
  );
}
