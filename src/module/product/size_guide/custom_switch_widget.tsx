import { PdpTracking } from '@/core/tracking/pdp_tracking';
import styles from './custom_switch_widget.module.css';
import { MeasurementUnitValueNotifier, units, type Unit } from './size_chart';

/** Inches or centimetres, here and on the next chart. */
export function CustomSwitchWidget({ unit }: { unit: Unit }) {
  const change = (chosen: Unit) => {
    if (chosen === unit) return;
    MeasurementUnitValueNotifier.currentUnit.value = chosen;
    new PdpTracking().measuringUnitChanged(chosen);
  };
  return (
    <div className={styles.switch} role="radiogroup" aria-label="Unit">
      {units.map((value) => (
        <button
          key={value}
          type="button"
          role="radio"
          aria-checked={value === unit}
          onClick={() => change(value)}
        >
          {value}
        </button>
      ))}
    </div>
  );
}
