/*
 * Shows the shopper's details in a form and saves what she changes. The controller loads the
 * details and holds the name, birthday and gender being edited, while the mobile number and e-mail
 * address are read from the shopper's stored details. Save and back both compare the two through
 * `account.edited` before they close the page. The number is changed in a sheet of its own, which
 * saves it apart from this form.
 */
import { PageFrame } from '@/screens/frame/page_frame';
import { usePageContext } from '@/core/navigation/page_context';
import { AccountDeletionPage } from '@/shop/navigation/pages';
import { routePushTo, routeUntillHomeOrBackWillpop } from '@/shop/navigation/router';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { useModel, useOwnModel } from '@/core/state/use_model';
import { today } from '@/core/popups/calendar';
import { isApplePrivateRelayEmail } from '@/shop/account/email_address';
import { known } from '@/core/utils/texts';
import { ProfileButton } from '@/core/widgets/buttons';
import { CustoRadios } from '@/core/forms/custo_radio';
import { dobFormatFilterTrip } from '@/core/forms/dob_format';
import { VemraForm } from '@/core/forms/vemra_form';
import { ScreenBody } from '@/screens/frame/screen_body';
import { Icon } from '@/core/widgets/icon';
import { getRangeCalendar } from '@/core/popups/date_picker';
import { openSheet } from '@/screens/sheets/open_sheet';
import { accountImages } from '@/images/account';
import { commonImages } from '@/images/common';
import { hideKeyBoard } from '@/platform/keyboard';
import { ProfileChoice, ProfileTextField } from './profile_textfield';
import { AccountDetailController, genders } from './account_detail_controller';
import styles from './account_detail_page.module.css';
import { SupportNote } from './support_note';

/** Sixteen years, in days: the shop counts 365 to each. */
const YOUNGEST = 5840;

/** The shopper's name, number and birthday, for her to read and to change. */
export default function AccountDetailPage({ fromDeepLink = false }: { fromDeepLink?: boolean }) {
  const context = usePageContext();
  const account = useOwnModel(() => new AccountDetailController(context));

  // Both ways out, back and save, end here; a page opened from a deep link may have no earlier
  // page to return to, so the router is told.
  const leave = () => routeUntillHomeOrBackWillpop(context, fromDeepLink);
  // Without changes the page closes at once. With changes it closes if the sheet's answer is
  // truthy; cancelling keeps the page and what was typed.
  const back = async () => {
    hideKeyBoard();
    const asks = account.edited;
    if (!asks || (await openSheet(context, (sheets) => sheets.saveChanges(context)))) leave();
  };

  // The name is checked first, so an empty one blocks saving even if nothing was changed. With no
  // change the page closes without a request; with a change it closes once the shop has accepted
  // it, and a refusal leaves the fields as they are.
  const save = async () => {
    hideKeyBoard();
    if (!account.formKey.validate()) return;
    if (!account.edited || (await account.updateUserDetail())) leave();
  };
  return (
    <PageFrame
      title="Profile Details"
      screenView="User Account Page"
      onBack={() => void back()}
      showWhatsapp={false}
    >
      <ScreenBody load={account}>
        {() => <Details account={account} onSave={() => void save()} />}
      </ScreenBody>
    </PageFrame>
  );
}

interface DetailsProps {
  account: AccountDetailController;
  onSave: () => void;
}

/**
 * Subscribes to two models: the controller for the fields being edited, and `currentShopper`
 * because `account.user` reads the stored details from there. Without the second, a number saved
 * in its sheet could stay out of date on this form.
 */
function Details({ account, onSave }: DetailsProps) {
  useModel(account);
  useModel(currentShopper);
  return (
    <main className={styles.body}>
      <form noValidate onSubmit={(event) => event.preventDefault()}>
        <VemraForm formKey={account.formKey} autoValidate={false}>
          <ProfileTextField
            controller={account.nameController}
            label="Full Name*"
            hint="User’s full name"
            keyboardType="name"
            validator={(name) => (name.trim() ? undefined : 'Full Name Cant be empty')}
          />
        </VemraForm>
        <Mobile account={account} />
        <Email account={account} />
        <Birthday account={account} />
        <CustoRadios
          title="Gender:"
          labels={genders}
          selected={account.gender}
          onSelect={(gender) => account.setGender(gender)}
        />
        <ProfileButton label="Save" onTap={onSave} />
      </form>
      <Deletion email={known(account.user.email) ?? ''} />
    </main>
  );
}

const editIcon = <Icon src={accountImages.edit} height={18} tint="var(--text-quiet)" />;

/**
 * Shows the stored number. A tap opens the sheet for changing it, unless the e-mail address is an
 * Apple private relay address; then a note on how to reach support opens instead.
 */
function Mobile({ account }: { account: AccountDetailController }) {
  const context = usePageContext();
  const { user } = account;
  const explain = () =>
    void openSheet(context, (sheets) =>
      sheets.vemraCommon(context, <SupportNote about="mobile number" />, 'Note :'),
    );
  const change = () => {
    // The shop saves no number without a name. A new shopper may have typed hers only here.
    const name = known(user.name);
    // Validating also shows the message under the name field, so the shopper sees why no sheet
    // opens.
    if (!name && !account.formKey.validate()) return;
    // A stored name wins over the typed one: with "Asha" stored and "Asha R." typed, the number is
    // saved with "Asha", and the typed name waits for Save. The typed name is used when none is
    // stored.
    const named = { ...user, name: name ?? account.nameController.value };
    void openSheet(context, (sheets) =>
      sheets.changeNo(context, known(user.email) ?? '', named, '', account.getCountFields()),
    );
  };
  return (
    <ProfileChoice
      label="Mobile No."
      value={known(user.mobile) ?? ''}
      hint="Enter Mobile no."
      icon={editIcon}
      onTap={isApplePrivateRelayEmail(user.email) ? explain : change}
    />
  );
}

/**
 * The address can't be changed in the app, so a tap explains whom to write to.
 */
function Email({ account }: { account: AccountDetailController }) {
  const context = usePageContext();
  const explain = () =>
    void openSheet(context, (sheets) =>
      sheets.vemraCommon(context, <SupportNote about="e-mail address" />, 'Note :'),
    );
  return (
    <ProfileChoice
      label="Email*"
      value={known(account.user.email) ?? ''}
      hint="name@example.com"
      icon={editIcon}
      isFixed
      onTap={explain}
    />
  );
}

function Birthday({ account }: { account: AccountDetailController }) {
  const context = usePageContext();
  const { dateValue } = account;
  const choose = () => {
    // The latest day that can be chosen. As 16 × 365 = 5840 leaves out leap days, it falls about
    // four days later than the same date sixteen calendar years ago.
    const latestDate = today(-YOUNGEST);
    // Without a known birthday the calendar opens on the latest allowed day, which keeps its
    // starting point within the range. The chosen day goes into the controller and reaches the
    // shop on Save.
    void getRangeCalendar(context, {
      earliestDate: '1900-01-01',
      latestDate,
      initialDate: dateValue ?? latestDate,
      onSelected: (day) => account.setDate(day),
    });
  };
  return (
    <ProfileChoice
      label="Date of birth"
      value={dateValue ? dobFormatFilterTrip(dateValue) : ''}
      hint="DD-MM-YYYY"
      icon={<Icon src={commonImages.calendar} height={18} tint="var(--text-quiet)" />}
      onTap={choose}
    />
  );
}

/** Hidden: the shop doesn't offer to delete accounts here yet. */
function Deletion({ email }: { email: string }) {
  // The `hidden` attribute takes the button away from the keyboard and from screen readers too,
  // not just from sight.
  const context = usePageContext();
  return (
    <p hidden>
      If you no longer want Vemra Style Account, you can request{' '}
      <button
        type="button"
        onClick={() => void routePushTo(context, AccountDeletionPage({ email }))}
      >
        Account Deletion
      </button>
    </p>
  );
}
