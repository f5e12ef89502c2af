import { Haptics, ImpactStyle } from '@capacitor/haptics';

/** Phones without a motor refuse, and so do browsers before the first tap. That is no error. */
export function heavyImpact(): void {
  Haptics.impact({ style: ImpactStyle.Heavy }).catch(() => undefined);
}

/** A faint tick, for each entry that a finger passes while it slides along a list. */
export function lightImpact(): void {
  Haptics.impact({ style: ImpactStyle.Light }).catch(() => undefined);
}
