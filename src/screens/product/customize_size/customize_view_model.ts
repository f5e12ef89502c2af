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

/** An answer to what the designer asks; it only counts while it is enabled. */
export interface MeasurementField extends MeasurementAttribute {
  enabled: boolean;
  error?: string;
  controller: ValueNotifier<string>;
}

const isNumber = (text: string) => text.trim() !== '' && Number.isFinite(Number(text));

const textOf = (value: Json | undefined) => (value == null ? '' : textForm(value));

/** What a shopper tells of a piece that is to be made to measure. */
export class CustomizeViewModel extends ScreenLoad<CustomizeSizeForm> {
  selectedSize: ProductSize | undefined;
  /** The piece is to be made to her own measures, not in the size as it is. */
  measurementKnown = true;
  unit: Unit = 'in';
  fields: MeasurementField[] = [];
  readonly additionalRequests = new ValueNotifier('');
  colorChangeRequired = false;
  readonly colourCode = new ValueNotifier('');
  sizeError: string | undefined;
  colorError: string | undefined;
  /** The sizes ask to be looked at. */
  shaking = false;
  /** Goes up whenever something is found missing, which may stand off the screen. */
  complaints = 0;
  /** The size for which the line stands in the bag that is changed here. */
  readonly originalSizeId: number | undefined;
  /** What was typed for sizes that are no longer chosen. */
  private readonly drafts = new Map<number | undefined, JsonObject>();
  /** How the form stood before anything was typed for the chosen size. */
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

  /** Whether the piece differs from what everybody gets. */
  get isCustomized(): boolean {
    return this.asksMeasures || this.asksColour;
  }

  /** Whether leaving would throw something away. */
  get isHalfFilled(): boolean {
    return this.isTyped || this.drafts.size > 0;
  }

  /**
   * Each size has its own measures: those that were typed for it, or that it was ordered with. One
   * that has none takes over what stands there.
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

  /** The figures stay as they were typed. */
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

  /** As it travels with the line of the bag. */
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

  /** Keeps it on the device; a line that has changed its size leaves nothing behind for others. */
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

  private setFormData(told: JsonObject): void {
    this.measurementKnown = told.measurement_known !== false;
    this.unit = told.measurement_unit === 'cm' ? 'cm' : 'in';
    this.colourCode.value = textOf(told.colour_code);
    this.colorChangeRequired = this.colourCode.value !== '';
    this.additionalRequests.value = textOf(told.additional_requests);
    const { parameters } = told;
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

  /** A line of the bag knows better than this phone, which may not have changed it last. */
  private orderedWith({ id }: ProductSize): JsonObject | undefined {
    const { preCustomizedData, product } = this.opened;
    return id === this.originalSizeId ? preCustomizedData : savedCustomizations.of(product.id, id);
  }

  /** As the phone keeps it. */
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
