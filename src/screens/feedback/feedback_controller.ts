/*
 * Keeps the answers of the feedback form, checks them and sends them to the shop. Choices are
 * plain fields that notify listeners on change, while typed texts live in notifiers of their own.
 * Sending first runs the check, which marks what is missing, and goes on only if nothing is.
 */
import type { CCList } from '@/shop/country/country_currency_list';
import { whileBusy } from '@/core/state/loader';
import { PaymentProvider } from '@/shop/checkout/payment_provider';
import { countryOfShopper, INDIA } from '@/shop/country/cached_countries';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { ChangeNotifier, ValueNotifier } from '@/core/state/change_notifier';
import { known } from '@/core/utils/texts';
import { customSnackBar } from '@/core/popups/toast';
import { codeProblem } from '@/core/forms/typed_texts';
import { FormKey } from '@/core/forms/vemra_form';
import type { Question } from './feedback_questions';

/** The answers of the feedback form. */
export class FeedbackController extends ChangeNotifier {
  /**
   * An empty text means unanswered, here and in the four fields below.
   */
  lookingFor = '';
  purchase = '';
  experience = '';
  helpful = '';
  hearAbout = '';
  /** The shopper has tried to send the form: from now on, missing answers are marked. */
  isChecked = false;
  /** The country of her phone number. */
  country = countryOfShopper();
  readonly formKey = new FormKey();
  readonly suggestionController = new ValueNotifier('');
  readonly nameController: ValueNotifier<string>;
  readonly emailController: ValueNotifier<string>;
  readonly phoneController: ValueNotifier<string>;

  constructor() {
    super();
    const { firstname, email, mobile } = currentShopper.details ?? {};
    // A detail that is missing, or holds the text "null", starts as an empty field.
    this.nameController = new ValueNotifier(known(firstname) ?? '');
    this.emailController = new ValueNotifier(known(email) ?? '');
    this.phoneController = new ValueNotifier(known(mobile) ?? '');
  }

  /**
   * The field's name is also the property's name, so a new question needs a text property of that
   * name here.
   */
  choose(field: Question['field'] | 'hearAbout', value: string): void {
    this[field] = value;
    this.notifyListeners();
  }

  setCountry(country: CCList): void {
    this.country = country;
    this.notifyListeners();
  }

  /**
   * An arrow function, as the phone field passes it on by itself and it must still find the
   * country.
   */
  readonly validatePhone = (number: string): string | undefined => {
    const { length } = number;
    if (length === 0) return 'Phone number cant be empty';
    const problem = codeProblem(number);
    // Comes before the lengths, so that "+919845012233" is told about its code even with an Indian
    // country, where its 13 characters would otherwise get the ten-digit message.
    if (problem) return problem;
    if (length < 10 || length > 15) return 'Phone number should be between 10 to 15 digit';
    // Eleven digits pass the range above but fail here.
    const isIndian = this.country.mobileCode === INDIA.mobileCode;
    return isIndian && length !== 10 ? 'For +91 Phone number should be of 10 digit' : undefined;
  };

  checkForm(): boolean {
    this.isChecked = true;
    this.notifyListeners();
    const { lookingFor, purchase, experience, helpful, hearAbout } = this;
    const isAnswered = [lookingFor, purchase, experience, helpful, hearAbout].every(Boolean);
    // The validation stands first on purpose: after a false isAnswered, && would skip it and the
    // typed fields would go unchecked.
    return this.formKey.validate() && isAnswered;
  }

  /** Returns whether the shop has accepted the feedback. */
  async getFeedbackForm(): Promise<boolean> {
    if (!this.checkForm()) {
      customSnackBar('Please input mandatory fields');
      return false;
    }
    // The rating "4" goes out as the number 4. An empty one would become 0, but checkForm has
    // already turned it away.
    const feedback = {
      looking_for: this.lookingFor,
      purchase: this.purchase,
      rate: Number(this.experience),
      customer_care: this.helpful,
      hear_from: this.hearAbout,
      suggestion: this.suggestionController.value,
      name: this.nameController.value,
      email: this.emailController.value,
      phone_no: this.phoneController.value,
    };
    const { success } = await whileBusy(() => PaymentProvider.sendFeedback(feedback));
    return !!success;
  }
}
