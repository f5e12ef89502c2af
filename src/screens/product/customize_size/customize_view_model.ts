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
  /** What would not be lost if she left. */
  private kept: string | undefined;

  constructor(private readonly opened: CustomizeProps) {
    super(() => new ProductDetailProvider().getCustomizeSize(opened.product.id ?? 0));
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
    const isFilled = this.customizationCount > 0 || this.additionalRequests.value !== '';
    return isFilled && this.written() !== this.kept;
  }

  /**
   * A size that was ordered to measure before brings its measures along, unless others have been
   * typed by now.
   */
  selectSize(size: ProductSize): void {
    const { isHalfFilled } = this;
    this.selectedSize = size;
    this.sizeError = undefined;
    const saved = savedCustomizations.of(this.opened.product.id, size.id);
    if (saved && !isHalfFilled) this.setFormData(saved);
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
    savedCustomizations.keep(id, sizeId, {
      measurement_known: this.measurementKnown,
      ...this.measures(),
      colour_code: this.asksColour ? this.colourCode.value : '',
      additional_requests: this.additionalRequests.value,
      size_id: sizeId,
    });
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
    if (preCustomizedData) this.setFormData(preCustomizedData);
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
    this.kept = this.written();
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

  private written(): string {
    return JSON.stringify([this.selectedSize?.id, this.getFormData()]);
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
