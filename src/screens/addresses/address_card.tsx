/*
 * Shows one stored address, either at checkout, where a tap chooses it for the order, or in the
 * profile, where it can be removed instead. `AddressCard` holds no state of its own: its looks
 * follow from its props, and choosing, editing and removing are passed on to the shared
 * `ShippingProv`. There are two ways to choose, the tick box and the content around it, and one
 * tap must trigger only one of them.
 */
import { addressLine, type AddressModel } from '@/shop/account/address_model';
import { usePageContext } from '@/core/navigation/page_context';
import { appModel } from '@/core/state/app_models';
import { joined } from '@/core/utils/texts';
import { customSnackBar } from '@/core/popups/toast';
import { Icon } from '@/core/widgets/icon';
import { checkoutImages } from '@/images/checkout';
import { Tick } from '@/core/forms/custom_checkbox';
import { ShoppingContainer } from '@/screens/bag/sums/shopping_container';
import styles from './address_card.module.css';
import type { AddressPurpose } from './address_form_prov';
import { ShippingProv } from './shipping_bag_provider';

const SSN_NOTE =
  'For orders above $2,500 in value, we would require your Social Security Number (SSN) before ' +
  'shipping the order. Our support team will get in touch with you for the same.';

interface AddressCardProps {
  address: AddressModel;
  purpose: AddressPurpose;
  /** The order goes to this address. */
  selected: boolean;
  /** Outside checkout no address is chosen; instead, it can be removed. */
  fromProfile: boolean;
  /**
   * The parent decides this. The card only shows the note and doesn't compare any amount with the
   * one named in it.
   */
  asksSsn: boolean;
  /** Set if it takes the place of the button that has unfolded it: where the finger is on it. */
  finger?: number;
}

export function AddressCard({
  address,
  purpose,
  selected,
  fromProfile,
  asksSsn,
  finger,
}: AddressCardProps) {
  const context = usePageContext();
  const shipping = appModel(ShippingProv);
  const { id = 0, firstname, type } = address;
  const isDefault = address.isDefault === 1;
  // In the profile, being the default is enough to stand out; at checkout the address must be
  // selected too. A default address that isn't selected therefore has the plain Edit button at
  // checkout, but the strong one in the profile.
  const isStrong = isDefault && (selected || fromProfile);

  const select = () => {
    // A tap on the card that is already selected ends here, without a request.
    if (selected) return customSnackBar('Address is already Selected');
    // While billing follows shipping, a chosen shipping address serves for both and is sent as
    // 'identical'. A billing card sends 'billing' whatever that setting is.
    const isForBoth = purpose === 'shipping' && shipping.billingSameAsShipping;
    const choice = isForBoth ? 'identical' : purpose;
    void shipping.selectAddressRefCheckSummaryApiCall(id, choice, { isTapped: true });
  };
  return (
    <ShoppingContainer
      bordcolor={(fromProfile ? isDefault : selected) ? 'var(--accent)' : undefined}
    >
      <article className={styles.card} data-selected={selected || undefined}>
        {/* Takes taps, or else the browser would pass them on to the nearest button. */}
        {finger !== undefined && (
          <span className={styles.lid} style={{ left: finger }} onClick={() => undefined} />
        )}
        <div className={styles.content} onClick={fromProfile ? undefined : select}>
          <header className={styles.header}>
            {!fromProfile && (
              <TickBox
                checked={selected}
                label={`${firstname ?? ''}, ${address.addressOne ?? ''}`}
                onTap={() => void shipping.selectAddressRefCheckSummaryApiCall(id, purpose)}
              />
            )}
            <h3>{firstname}</h3>
            {type && <span className={styles.label}>{type.toUpperCase()}</span>}
          </header>
          <AddressText header="ADDRESS:">{addressLine(address)}</AddressText>
          <AddressText header="CONTACT NO:">
            {joined(' - ', address.mobileCode, address.mobile)}
          </AddressText>
          {asksSsn && <p className={styles.note}>{SSN_NOTE}</p>}
        </div>
        <footer className={styles.buttons}>
          <BottomButton
            label="Edit"
            icon={isStrong ? checkoutImages.editSelected : checkoutImages.editUnselected}
            isStrong={isStrong}
            onTap={() => {
              // The origin goes along with the address because the form reports a change in the
              // profile and one at checkout as different steps.
              const from = fromProfile ? 'profile' : 'checkout';
              void shipping.getAddress(context, purpose, { address, from });
            }}
          />
          {fromProfile && (
            <BottomButton
              label="Remove"
              icon={isDefault ? checkoutImages.deleteSelected : checkoutImages.deleteUnselected}
              isStrong={isDefault}
              onTap={() => void shipping.removeAddress(context, address)}
            />
          )}
        </footer>
      </article>
    </ShoppingContainer>
  );
}

interface TickBoxProps {
  checked: boolean;
  /**
   * Read out by screen readers in place of the tick, for example "Leela Das, 7 Church Street".
   */
  label: string;
  onTap: () => void;
}

function TickBox({ checked, label, onTap }: TickBoxProps) {
  return (
    <button
      type="button"
      role="checkbox"
      aria-checked={checked}
      aria-label={label}
      className={styles.tick}
      onClick={(event) => {
        // The tick box lies inside the content, which has a click handler too. Without this, the
        // same tap would also run `select` and send a second request or show its message.
        event.stopPropagation();
        onTap();
      }}
    >
      <Tick />
    </button>
  );
}

function AddressText({ header, children }: { header: string; children: string }) {
  return (
    <div className={styles.text}>
      <h4>{header}</h4>
      <p>{children}</p>
    </div>
  );
}

interface BottomButtonProps {
  label: string;
  icon: IconShapes;
  isStrong: boolean;
  onTap: () => void;
}

/**
 * `isStrong || undefined` makes React leave the attribute out when false. Otherwise it would write
 * `data-strong="false"`, which a style rule for the mere presence of the attribute would still
 * match.
 */
function BottomButton({ label, icon, isStrong, onTap }: BottomButtonProps) {
  return (
    <button type="button" data-strong={isStrong || undefined} onClick={onTap}>
      <Icon src={icon} height={16} />
      {label.toUpperCase()}
    </button>
  );
}
