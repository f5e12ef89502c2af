import { ChangeNotifier } from '@/core/state/change_notifier';
import { femaleSizeReferenceList, menSizeReferenceList, type BodyShape } from './body_shapes';
import { BodyMeasure, BUST, WAIST, WEIGHT } from './body_measure';
import { sizeFinderHeightList } from './heights';
import type { BodyMeasures } from './size_recommendation';

type Part = 'height' | 'weight' | 'body shape';

/** What the shopper tells of herself, for as long as the sheet is open. */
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

  /** Was asked for, and isn't there yet. */
  get missing(): Part | undefined {
    return this.wanted === this.firstMissing() ? this.wanted : undefined;
  }

  get height() {
    return sizeFinderHeightList[this.selectedHeightIndex]!;
  }

  /** In the units of the service. */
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

  /** Asks for the first thing that the service can't do without, and tells which. */
  askForMissing(): Part | undefined {
    this.wanted = this.firstMissing();
    this.notifyListeners();
    return this.wanted;
  }

  /** Keeps what is the same for every size that she asks for. */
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
