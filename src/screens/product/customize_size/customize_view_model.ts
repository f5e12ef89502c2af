import type { CustomizeSizeForm, MeasurementAttribute } from '@/shop/product/sizes/customize_size';
import { isJsonObject, textForm, type Json, type JsonObject } from '@/core/utils/json_record';
import type { ProductSize } from '@/shop/product/sizes/product_size';
import type { CustomizeProps } from '@/shop/navigation/pages';
import { ProductDetailProvider } from '@/shop/product/product_detail_provider';
import { savedCustomizations } from '@/shop/product/sizes/saved_customizations';
import { ValueNotifier } from '@/core/state/change_notifier';
import { ScreenLoad } from '@/core/state/screen_load';
import { known } from '@/core/utils/texts';
import { customSnackBar } from '@/core/popups/toast';
import type { Unit } from '../size_guide/size_chart';

/** A question of the designer with the shopper's answer, which only counts while enabled. */
export interface MeasurementField extends MeasurementAttribute {
  enabled: boolean;
  error?: string;
  controller: ValueNotifier<string>;
}

const isNumber = (text: string) => text.trim() !== '' && Number.isFinite(Number(text));

const textOf = (value: Json | undefined) => (value == null ? '' : textForm(value));

/** The form of a made-to-measure piece: its size, measurements and colour. */
export class CustomizeViewModel extends ScreenLoad<CustomizeSizeForm> {
  selectedSize: ProductSize | undefined;
  /** False if the shopper doesn't know her measurements and wants help with them. */
  measurementKnown = true;
  unit: Unit = 'in';
  fields: MeasurementField[] = [];
  readonly additionalRequests = new ValueNotifier('');
  colorChangeRequired = false;
  readonly colourCode = new ValueNotifier('');
  sizeError: string | undefined;
  colorError: string | undefined;
  /** Shakes the sizes, to remind the shopper to choose one. */
  shaking = false;
  /** Counts the failed checks of the form, so that the page can scroll to the problem each time. */
  complaints = 0;
  /** When a line of the bag is changed: the size that it has there. */
  readonly originalSizeId: number | undefined;
  /** What was typed for other sizes than the selected one, by the id of the size. */
  private readonly drafts = new Map<number | undefined, JsonObject>();
  /** The form as it was before the shopper typed anything for the selected size. */
  private untouched: string | undefined;

  constructor(private readonly opened: CustomizeProps) {
    super(() => ProductDetailProvider.getCustomizeSize(opened.product.id ?? 0));
    const { size_id: sizeId } = opened.preCustomizedData ?? {};
    this.originalSizeId = typeof sizeId === 'number' ? sizeId : undefined;
  }

  get sizes(): readonly ProductSize[] {
    return this.answer?.data?.sizes ?? [];
  }

  get customizationCount(): number {
    return this.fields.filter(({ enabled }) => enabled).length + Number(this.colorChangeRequired);
  }

  /** Whether the piece is ordered with measurements or a colour of the shopper's own. */
  get isCustomized(): boolean {
    return this.asksMeasures || this.asksColour;
  }

  /** Whether typed answers would be lost by leaving the page. */
  get isHalfFilled(): boolean {
    return this.isTyped || this.drafts.size > 0;
  }

  /**
   * Selects a size and shows its measurements: those that were typed for it, or those that it was
   * ordered with. A size without any keeps what the form shows.
   */
  selectSize(size: ProductSize): void {
    const { selectedSize: before, isTyped } = this;
    if (before && isTyped) this.drafts.set(before.id, this.written());
    this.selectedSize = size;
    this.sizeError = undefined;
    const draft = this.drafts.get(size.id);
    if (draft) {
      this.drafts.delete(size.id);
      this.setFormData(draft);
      this.untouched = undefined;
    } else if (before || !isTyped) {
      const ordered = this.orderedWith(size);
      if (ordered) this.setFormData(ordered);
      this.untouched = JSON.stringify(this.written());
    }
    this.notifyListeners();
  }

  onMeasurementKnownChanged(): void {
    this.measurementKnown = !this.measurementKnown;
    for (const field of this.fields) field.enabled = false;
    this.notifyListeners();
  }

  /** Changing the unit doesn't convert the numbers that were typed. */
  onUnitChanged(unit: Unit): void {
    this.unit = unit;
    this.notifyListeners();
  }

  onFieldEnableDisabled(field: MeasurementField, enabled: boolean): void {
    if (!this.validateSizeSelection()) return;
    field.enabled = enabled;
    field.error = undefined;
    this.notifyListeners();
  }

  onFieldValueChanged(field: MeasurementField): void {
    if (!field.error) return;
    field.error = undefined;
    this.notifyListeners();
  }

  onColorChangeRequiredChanged(): void {
    if (!this.validateSizeSelection()) return;
    this.colorChangeRequired = !this.colorChangeRequired;
    this.colorError = undefined;
    this.notifyListeners();
  }

  onColorCustomizationValueChanged(): void {
    if (!this.colorError) return;
    this.colorError = undefined;
    this.notifyListeners();
  }

  validateSizeSelection(): boolean {
    if (this.selectedSize) return true;
    this.sizeError = 'Please select a size';
    this.shaking = true;
    this.complain();
    return false;
  }

  validateForm(): boolean {
    const hasSize = this.validateSizeSelection();
    for (const field of this.fields) field.error = this.asksMeasures ? problemOf(field) : undefined;
    const lacksColour = this.asksColour && this.colourCode.value === '';
    this.colorError = lacksColour ? 'Please enter your color number' : undefined;
    if (!hasSize || lacksColour || this.fields.some(({ error }) => error)) {
      this.complain();
      return false;
    }
    const isEmpty = this.customizationCount === 0 && this.additionalRequests.value === '';
    if (!this.asksMeasures || !isEmpty) return true;
    customSnackBar('Customization details cannot be empty');
    return false;
  }

  rest(): void {
    this.shaking = false;
    this.notifyListeners();
  }

  /** The answers in the form in which they are sent with the line of the bag. */
  getFormData(): JsonObject {
    return {
      ...(this.asksColour && { colour_code: this.colourCode.value }),
      ...(this.asksMeasures && {
        measurement_known: true,
        ...this.measures(),
        additional_requests: this.additionalRequests.value,
      }),
    };
  }

  /**
   * Saves the answers on the phone. `clearOtherSizes` removes those of the product's other sizes,
   * for when a line has changed its size.
   */
  saveLocally({ clearOtherSizes = false } = {}): void {
    const { id } = this.opened.product;
    const sizeId = this.selectedSize?.id;
    if (clearOtherSizes) savedCustomizations.forgetAll(id);
    savedCustomizations.keep(id, sizeId, this.written());
  }

  protected override adopt(answer: CustomizeSizeForm): void {
    super.adopt(answer);
    const attributes = answer.data?.measurementAttributes ?? [];
    this.fields = attributes.map((attribute) => ({
      ...attribute,
      enabled: false,
      controller: new ValueNotifier(''),
    }));
    const { preCustomizedData } = this.opened;
    this.selectedSize = this.sizes.find(({ id }) => id === this.originalSizeId);
    if (!preCustomizedData) return;
    this.setFormData(preCustomizedData);
    this.untouched = JSON.stringify(this.written());
  }

  private get isTyped(): boolean {
    const isFilled = this.customizationCount > 0 || this.additionalRequests.value !== '';
    return isFilled && JSON.stringify(this.written()) !== this.untouched;
  }

  private get asksMeasures(): boolean {
    return this.measurementKnown && this.answer?.data?.customizableSize !== false;
  }

  private get asksColour(): boolean {
    return this.colorChangeRequired && this.answer?.data?.customizableColor !== false;
  }

  private setFormData(form: JsonObject): void {
    this.measurementKnown = form.measurement_known !== false;
    this.unit = form.measurement_unit === 'cm' ? 'cm' : 'in';
    this.colourCode.value = textOf(form.colour_code);
    this.colorChangeRequired = this.colourCode.value !== '';
    this.additionalRequests.value = textOf(form.additional_requests);
    const { parameters } = form;
    for (const field of this.fields) {
      if (!isJsonObject(parameters) || !Object.hasOwn(parameters, field.name ?? '')) continue;
      field.controller.value = known(textOf(parameters[field.name ?? ''])) ?? '';
      field.enabled = field.controller.value !== '';
      field.error = undefined;
    }
  }

  private measures() {
    const parameters = this.fields.map(({ name = '', enabled, controller }) => [
      name,
      enabled ? controller.value : '',
    ]);
    return {
      measurement_unit: this.unit === 'cm' ? 'cm' : 'inch',
      parameters: Object.fromEntries(parameters) as JsonObject,
    };
  }

  /** The bag's measurements are newer than this phone's: another phone may have changed them. */
  private orderedWith({ id }: ProductSize): JsonObject | undefined {
    const { preCustomizedData, product } = this.opened;
    return id === this.originalSizeId ? preCustomizedData : savedCustomizations.of(product.id, id);
  }

  /** The answers in the form in which the phone saves them. */
  private written(): JsonObject {
    return {
      measurement_known: this.measurementKnown,
      ...this.measures(),
      colour_code: this.asksColour ? this.colourCode.value : '',
      additional_requests: this.additionalRequests.value,
      size_id: this.selectedSize?.id,
    };
  }

  private complain(): void {
    this.complaints += 1;
    this.notifyListeners();
  }
}

function problemOf({ enabled, numeric, controller: { value } }: MeasurementField) {
  if (!enabled) return undefined;
  if (value === '') return 'This field cannot be blank';
  return numeric && !isNumber(value) ? 'Please enter valid numeric value' : undefined;
}
