import { ChangeNotifier } from '@/core/state/change_notifier';
import { quietly } from '@/core/utils/quietly';
import { SessionDetails } from '@/shop/shopper/session_details';

/**
 * What the next sign-in starts with. The password serves for signing in with its own address, and
 * is shown to nobody.
 */
class RememberedSignIn extends ChangeNotifier {
  email = '';
  private password = '';
  /** One step after the other: what is remembered now must survive a forgetting that began before. */
  private steps = Promise.resolve();

  passwordOf(email: string): string {
    return email === this.email ? this.password : '';
  }

  /** Reads what earlier runs have left. */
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

  /** The address stays, for whoever comes back. */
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
