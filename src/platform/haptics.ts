import { Haptics, ImpactStyle } from '@capacitor/haptics';

/** Phones without a motor, and browsers before the first tap, refuse quietly. */
export function heavyImpact(): void {
  Haptics.impact({ style: ImpactStyle.Heavy }).catch(() => undefined);
}

/** Felt, and no more: for what passes under a finger. */
export function lightImpact(): void {
  Haptics.impact({ style: ImpactStyle.Light }).catch(() => undefined);
}
