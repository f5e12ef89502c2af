import { currentPlace } from '@/shop/shopper/current_place';
import type { CurrencyCodeModel, GiftFaqModel } from '@/shop/bag/gift_card_answers';
import type { GiftCardModel } from '@/shop/bag/gift_card_model';
import { money } from '@/shop/country/money';
import type { CCList } from '@/shop/country/country_currency_list';
import { whileBusy } from '@/core/state/loader';
import {
  GiftCardNetworkProvider,
  type WrittenGiftCard,
} from '@/shop/bag/gift_card_network_provider';
import { ChangeNotifier, ValueNotifier } from '@/core/state/change_notifier';
import { track } from '@/shop/tracking/track';
import { typedAmount } from '@/shop/country/prices';
import { customSnackBar } from '@/core/popups/toast';
import { FormKey } from '@/core/forms/vemra_form';

/** A gift card in the bag that is being changed, and the page where that was started. */
export interface EditedCard {
  card: GiftCardModel;
  page: 'Cart' | 'Chcekout Page' | 'Payment Page';
}

/** A gift card as it is being written, and what the shop says about gift cards. */
export class GiftCardProv extends ChangeNotifier {
  readonly giftFormKey = new FormKey();
  readonly senderNameController: ValueNotifier<string>;
  readonly recipientNameController: ValueNotifier<string>;
  readonly recipientEmailController: ValueNotifier<string>;
  readonly specialMessageController: ValueNotifier<string>;
  readonly amountController: ValueNotifier<string>;
  selectedCurrency: CCList;
  currencyCodeModel: CurrencyCodeModel = {};
  /** In the chosen currency; undefined until it has loaded. */
  leastAmount: string | undefined;
  faq: GiftFaqModel = {};

  constructor(private readonly edited?: EditedCard) {
    super();
    const card = edited?.card;
    this.senderNameController = new ValueNotifier(card?.senderName ?? '');
    this.recipientNameController = new ValueNotifier(card?.recipientName ?? '');
    this.recipientEmailController = new ValueNotifier(card?.recipientEmail ?? '');
    this.specialMessageController = new ValueNotifier(card?.specialMessage ?? '');
    this.amountController = new ValueNotifier(String(card?.userSelectedAmount ?? ''));
    this.selectedCurrency = card
      ? { name: card.userSelectedCurrencyCode, currencySymbol: card.userSelectedCurrency }
      : { name: currentPlace.globalCurrencyCode, currencySymbol: currentPlace.globalCurrencySign };
  }

  get currencyCode(): string {
    return this.selectedCurrency.name ?? 'INR';
  }

  get currencySign(): string | undefined {
    return this.selectedCurrency.currencySymbol;
  }

  /** The amount that is typed; 0 unless it is a whole number. */
  get selectedAmount(): number {
    return typedAmount(this.amountController.value);
  }

  get isEdit(): boolean {
    return this.edited !== undefined;
  }

  /** The shopper changes a card of the bag, but keeps its amount and currency. */
  get hasOldAmount(): boolean {
    if (!this.edited) return false;
    const { userSelectedAmount = 0, userSelectedCurrencyCode } = this.edited.card;
    const { selectedAmount, selectedCurrency } = this;
    return (
      selectedAmount === userSelectedAmount && selectedCurrency.name === userSelectedCurrencyCode
    );
  }

  async loadFaq(): Promise<void> {
    this.faq = await GiftCardNetworkProvider.faqGiftCard();
    this.notifyListeners();
  }

  /** Loads the currencies on offer and the smallest amount of the chosen one. */
  async getCurrencyCodesList(): Promise<void> {
    const { currencyCode } = this;
    const answer = await GiftCardNetworkProvider.getCurrencyCodes(currencyCode);
    // The shopper has chosen another currency in the meantime.
    if (currencyCode !== this.currencyCode) return;
    if (answer.error !== undefined) {
      customSnackBar(answer.error);
      return;
    }
    this.currencyCodeModel = answer;
    this.leastAmount = answer.data?.minLimit ?? '0';
    this.notifyListeners();
  }

  setCurencyCode(currency: CCList): Promise<void> {
    this.selectedCurrency = currency;
    this.leastAmount = undefined;
    this.notifyListeners();
    return whileBusy(() => this.getCurrencyCodesList());
  }

  /** Adds the card to the bag, or changes the one in there. Returns whether the shop has agreed. */
  async addUpdatetoBagGiftCard(): Promise<boolean> {
    const isValid = this.giftFormKey.validate() && this.selectedAmount > 0;
    if (!isValid) return false;
    const { error } = await whileBusy(() =>
      GiftCardNetworkProvider.addUpdateGiftCard2Cart(this.written(), this.isEdit),
    );
    if (error !== undefined) return false;
    const value = { price: this.selectedAmount, currency: this.currencyCode };
    const label = money(this.selectedAmount, this.currencySign);
    if (this.edited) track('Gift Cart Edited', this.edited.page, label, value);
    else track('Product Added', 'Gift Card Page', label, value);
    return true;
  }

  /** Empties the form for the next card. */
  resetFields(): void {
    for (const controller of [
      this.senderNameController,
      this.recipientNameController,
      this.recipientEmailController,
      this.specialMessageController,
      this.amountController,
    ]) {
      controller.value = '';
    }
    this.giftFormKey.reset();
  }

  private written(): WrittenGiftCard {
    return {
      senderName: this.senderNameController.value,
      recipientName: this.recipientNameController.value,
      recipientsEmail: this.recipientEmailController.value,
      giftAmount: String(this.selectedAmount),
      specialMessage: this.specialMessageController.value,
      currency: this.currencyCode,
      ...(this.edited && { giftCardId: this.edited.card.giftCardId }),
    };
  }
}
