import { ChangeNotifier } from '@/core/state/change_notifier';
import { quietly } from '@/core/utils/quietly';
import { SessionDetails } from '@/shop/shopper/session_details';

/**
 * The e-mail address and password that the next sign-in is filled in with. The password is used
 * only with its own address, and is never shown.
 */
class RememberedSignIn extends ChangeNotifier {
  email = '';
  private password = '';
  /**
   * The steps run one after the other, so that an earlier `forget` can't delete what is remembered
   * later.
   */
  private steps = Promise.resolve();

  passwordOf(email: string): string {
    return email === this.email ? this.password : '';
  }

  /** Reads what was stored before the app was last closed. */
  load(): Promise<void> {
    return this.next(async () => {
      const { email, password } = await SessionDetails.getLoginDetails();
      this.email = email;
      this.password = password;
    });
  }

  remember(email: string, password: string): Promise<void> {
    return this.next(() => {
      this.become(email, password);
      return SessionDetails.saveLoginDetails(email, password);
    });
  }

  /** Keeps the e-mail address, so that the shopper needn't type it when she comes back. */
  forgetPassword(): Promise<void> {
    return this.next(() => {
      this.become(this.email, '');
      return SessionDetails.clearPassword();
    });
  }

  forget(): Promise<void> {
    return this.next(() => {
      this.become('', '');
      return SessionDetails.clearLoginDetails();
    });
  }

  private next(step: () => Promise<void>): Promise<void> {
    this.steps = this.steps.then(() => quietly(step));
    return this.steps;
  }

  private become(email: string, password: string): void {
    this.email = email;
    this.password = password;
    this.notifyListeners();
  }
}

export const rememberedSignIn = new RememberedSignIn();
