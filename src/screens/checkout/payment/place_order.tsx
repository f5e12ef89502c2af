/*
 * Puts the PLACE ORDER button in a div whose ref comes from useAimedTaps, which is given the
 * price; the caller decides what a tap does.
 */
import { useAimedTaps } from '@/core/navigation/aimed_taps';
import { VemraButtons } from '@/core/widgets/buttons';

interface PlaceOrderProps {
  price: string;
  /** The shop takes her orders in other ways. */
  isBlocked?: boolean;
  onTap: () => void;
}

export function PlaceOrder({ price, isBlocked, onTap }: PlaceOrderProps) {
  const place = useAimedTaps<HTMLDivElement>(price);
  return (
    <div ref={place}>
      <VemraButtons label="PLACE ORDER" diabled={isBlocked} onTap={onTap} />
    </div>
  );
}
