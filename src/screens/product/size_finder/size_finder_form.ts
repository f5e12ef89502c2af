import { ChangeNotifier } from '@/core/state/change_notifier';
import { femaleSizeReferenceList, menSizeReferenceList, type BodyShape } from './body_shapes';
import { BodyMeasure, BUST, WAIST, WEIGHT } from './body_measure';
import { sizeFinderHeightList } from './heights';
import type { BodyMeasures } from './size_recommendation';

type Part = 'height' | 'weight' | 'body shape';

/** The shopper's measurements, kept as long as the sheet is open. */
export class SizeFinderForm extends ChangeNotifier {
  selectedHeightIndex = 0;
  selectedBodyShapeIndex: number | undefined;
  readonly weight = new BodyMeasure(WEIGHT);
  readonly bust = new BodyMeasure(BUST);
  readonly waist = new BodyMeasure(WAIST);
  readonly bustLabel: 'Chest' | 'Bust';
  readonly bodyShapes: readonly BodyShape[];
  private wanted: Part | undefined;

  constructor(rootCategoryName = '') {
    super();
    const isForMen = rootCategoryName.includes('Men');
    this.bustLabel = isForMen ? 'Chest' : 'Bust';
    this.bodyShapes = isForMen ? menSizeReferenceList : femaleSizeReferenceList;
    this.weight.addListener(() => this.notifyListeners());
  }

  /** The field to mark: the shopper was asked for it, and it is still empty. */
  get missing(): Part | undefined {
    return this.wanted === this.firstMissing() ? this.wanted : undefined;
  }

  get height() {
    return sizeFinderHeightList[this.selectedHeightIndex]!;
  }

  /** The measurements in the units of the size service. */
  get measures(): BodyMeasures {
    return {
      height: this.height.value,
      weight: this.weight.inUnit(0),
      bodyType: String(this.selectedBodyShapeIndex),
      bust: this.bust.inUnit(1) || '0',
      waist: this.waist.inUnit(1) || '0',
    };
  }

  chooseHeight(index: number): void {
    this.selectedHeightIndex = index;
    this.notifyListeners();
  }

  chooseBodyShape(index: number): void {
    this.selectedBodyShapeIndex = index;
    this.notifyListeners();
  }

  /** Marks the first required field that is empty, and returns it. */
  askForMissing(): Part | undefined {
    this.wanted = this.firstMissing();
    this.notifyListeners();
    return this.wanted;
  }

  /** Clears bust and waist, and keeps height, weight and body shape. */
  startOver(): void {
    this.weight.startOver(this.weight.inUnit(0));
    this.bust.startOver();
    this.waist.startOver();
  }

  private firstMissing(): Part | undefined {
    if (this.selectedHeightIndex === 0) return 'height';
    if (['', '0'].includes(this.weight.inUnit(0))) return 'weight';
    if (this.selectedBodyShapeIndex === undefined) return 'body shape';
    return undefined;
  }
}
