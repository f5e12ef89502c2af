import { useMemo, useRef, useState } from 'react';
import type { AddressModel } from '@/shop/account/address_model';
import { usePageContext } from '@/core/navigation/page_context';
import { getCountries } from '@/shop/country/cached_countries';
import { USA_ID } from '@/shop/country/country';
import { appModel } from '@/core/state/app_models';
import { useModel } from '@/core/state/use_model';
import { Chevron } from '@/core/widgets/chevron';
import { Icon } from '@/core/widgets/icon';
import { Sh } from '@/core/widgets/shimmer';
import { checkoutImages } from '@/images/checkout';
import { ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';
import { CustomCheckbox } from '@/core/forms/custom_checkbox';
import { AddressCard } from './address_card';
import type { AddressPurpose } from './address_form_prov';
import { ShippingProv } from './shipping_bag_provider';
import { getUsaConvertedSSNPrice } from './ssn_note';
import styles from './ship_listing.module.css';

/** How many addresses show before the shopper asks for all. */
const SHORT = 2;

/** Shipping and billing addresses: in checkout one is chosen, in the profile they are managed. */
export function ShipListing({ fromProfile = false }: { fromProfile?: boolean }) {
  const shipping = useModel(appModel(ShippingProv));
  const { answer: summary } = useModel(appModel(ShoppingBagProv));
  const isBigOrder = useMemo(
    () => !!summary && getUsaConvertedSSNPrice(summary, getCountries()),
    [summary],
  );
  const { billingSameAsShipping: isSame } = shipping;
  const { shippingAddresses, billingAddresses } = shipping.answer?.data ?? {};
  const { shippingAddress, billingAddress } = summary?.data ?? {};
  const billing = useRef<HTMLDivElement>(null);
  const toggleSame = async () => {
    await shipping.actionBillSameShip();
    // The billing address, which the shopper has to choose now, appears below the screen's edge.
    billing.current?.scrollIntoView({ block: 'start', behavior: 'smooth' });
  };
  const isLoading = !shipping.answer;
  const common = { fromProfile, isBigOrder, isLoading };
  // In the profile it stands below the shipping addresses, which would push it down when they load.
  const showsBilling = fromProfile ? !isLoading : !isSame;
  return (
    <div className={styles.listing}>
      <AddressSection
        {...common}
        purpose="shipping"
        addresses={shippingAddresses}
        selectedId={shippingAddress?.id}
      />
      {!fromProfile && (
        <Sh on={isLoading} width="75%">
          <CustomCheckbox checked={isSame} onTap={() => void toggleSame()}>
            Billing Address Same as Shipping Address
          </CustomCheckbox>
        </Sh>
      )}
      {showsBilling && (
        <div ref={billing}>
          <AddressSection
            {...common}
            purpose="billing"
            addresses={billingAddresses}
            selectedId={billingAddress?.id}
          />
        </div>
      )}
    </div>
  );
}

interface AddressSectionProps {
  purpose: AddressPurpose;
  addresses?: AddressModel[];
  selectedId?: number;
  fromProfile: boolean;
  /** The order is worth so much that American customs ask for a Social Security number. */
  isBigOrder: boolean;
  isLoading: boolean;
}

function AddressSection({
  purpose,
  addresses = [],
  selectedId,
  fromProfile,
  isBigOrder,
  isLoading,
}: AddressSectionProps) {
  const context = usePageContext();
  /** Where her finger has unfolded the rest, in pixels from the left. */
  const [finger, setFinger] = useState<number>();
  const ordered = withMarkedInSight(addresses, fromProfile);
  const shown = finger === undefined ? ordered.slice(0, SHORT) : ordered;
  const from = fromProfile ? 'profile' : 'checkout';
  const title = `${purpose.toUpperCase()} ADDRESS`;
  const more = addresses.length - shown.length;
  return (
    <details className={styles.section} open>
      <summary>
        {title}
        <Chevron />
      </summary>
      <div className={styles.addresses}>
        <Sh on={isLoading} width="100%" height={44} radius={4}>
          <AddAddressButton
            label={`ADD ${title}`}
            onTap={() => void appModel(ShippingProv).getAddress(context, purpose, { from })}
          />
        </Sh>
        {isLoading && <Sh on width="100%" height={218} radius={4} />}
        {shown.map((address, index) => (
          <AddressCard
            key={address.id}
            address={address}
            purpose={purpose}
            selected={!fromProfile && address.id === selectedId}
            fromProfile={fromProfile}
            asksSsn={isBigOrder && address.countryId === USA_ID}
            finger={index === SHORT ? finger : undefined}
          />
        ))}
        {more > 0 && (
          <button
            type="button"
            className={styles.more}
            onClick={({ nativeEvent }) => setFinger(nativeEvent.offsetX)}
          >
            +{more} more addresses
          </button>
        )}
      </div>
    </details>
  );
}

/**
 * The shop lists a new address last, where it would be folded away: it would look as if it weren't
 * saved, and as if the order went nowhere. So the marked address then comes first. It keeps to what
 * the list said when it loaded: no card moves when the shopper taps another one.
 */
function withMarkedInSight(addresses: AddressModel[], fromProfile: boolean): AddressModel[] {
  const marked = addresses.findIndex(({ isDefault, selected }) =>
    fromProfile ? isDefault === 1 : selected,
  );
  if (marked < SHORT) return addresses;
  return [addresses[marked]!, ...addresses.toSpliced(marked, 1)];
}

function AddAddressButton({ label, onTap }: { label: string; onTap: () => void }) {
  return (
    <button type="button" className={styles.add} onClick={onTap}>
      <Icon src={checkoutImages.addShip} height={20} />
      {label}
    </button>
  );
}
