import type { UserLogin } from '@/shop/shopper/user_login';
import type { PageContext } from '@/core/navigation/page_context';
import { whileBusy } from '@/core/state/loader';
import { ProfileProvider } from '@/shop/account/profile_provider';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { ValueNotifier } from '@/core/state/change_notifier';
import { ScreenLoad } from '@/core/state/screen_load';
import { known } from '@/core/utils/texts';
import { FormKey } from '@/core/forms/vemra_form';

export const genders = ['Male', 'Female', 'Others'];

/** What the shop knows of the shopper, and what she is changing about it. */
export class AccountDetailController extends ScreenLoad<UserLogin> {
  readonly formKey = new FormKey();
  readonly nameController = new ValueNotifier('');
  gender = '';
  /** Such as "1991-08-24". */
  dateValue: string | undefined;

  constructor(private readonly context: PageContext) {
    super(() => fetchUserDetails(context));
  }

  /**
   * The latest stored details: the mobile number can change in its own sheet while this page is
   * open.
   */
  get user(): UserLogin {
    return currentShopper.details ?? {};
  }

  /** Something differs from what the shop has. */
  get edited(): boolean {
    if (!this.answer) return false;
    const { name, dob, gender } = fieldsOf(this.user);
    return this.nameController.value !== name || this.dateValue !== dob || this.gender !== gender;
  }

  setGender(gender: string): void {
    this.gender = gender;
    this.notifyListeners();
  }

  setDate(day: string): void {
    this.dateValue = day;
    this.notifyListeners();
  }

  /** How many details the shopper has filled in. */
  getCountFields(): number {
    const details = [
      this.nameController.value,
      known(this.user.mobile),
      this.dateValue,
      this.gender,
    ];
    return details.filter(Boolean).length;
  }

  /** Returns whether the shop has saved the changes. If not, the fields keep what was typed. */
  async updateUserDetail(): Promise<boolean> {
    const changed = {
      ...this.user,
      name: this.nameController.value,
      dob: this.dateValue,
      gender: this.gender,
    };
    const saved = await whileBusy(() =>
      ProfileProvider.updateAccountDetails(this.context, changed, this.getCountFields()),
    );
    return saved.success !== undefined;
  }

  protected override adopt(user: UserLogin): void {
    super.adopt(user);
    const { name, dob, gender } = fieldsOf(user);
    this.nameController.value = name;
    this.dateValue = dob;
    this.gender = gender;
  }
}

/** What the form shows of the details. */
const fieldsOf = ({ name, dob, gender }: UserLogin) => ({
  name: known(name) ?? '',
  dob: realDay(dob),
  gender: known(gender) ?? '',
});

/** If the details can't be loaded, those on the device are used, so that saving erases nothing. */
async function fetchUserDetails(context: PageContext): Promise<UserLogin> {
  const user = await ProfileProvider.accountDetails(context);
  return user.success ? user : (currentShopper.details ?? user);
}

/** The shop sends "0000-00-00" where no birthday is known. */
function realDay(text = ''): string | undefined {
  const [day] = /^\d{4}-\d\d-\d\d/.exec(text) ?? [];
  return day && !Number.isNaN(Date.parse(day)) ? day : undefined;
}
