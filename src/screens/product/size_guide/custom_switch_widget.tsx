/*
 * Draws one radio button for each entry of `units` and writes a tapped unit to the shared
 * notifier. Nothing is kept here: the new unit comes back as the `unit` prop, once `useUnit` has
 * read the notifier where the switch is drawn.
 */
import { PdpTracking } from '@/shop/product/pdp_tracking';
import styles from './custom_switch_widget.module.css';
import { MeasurementUnitValueNotifier, units, type Unit } from './size_chart';

/** Switches between inches and centimetres, for this chart and the next ones. */
export function CustomSwitchWidget({ unit }: { unit: Unit }) {
  const change = (chosen: Unit) => {
    MeasurementUnitValueNotifier.currentUnit.value = chosen;
    PdpTracking.measuringUnitChanged(chosen);
  };
  return <UnitSwitch unit={unit} onChange={change} />;
}

interface UnitSwitchProps {
  unit: Unit;
  onChange: (unit: Unit) => void;
}

/**
 * The button of the current unit has no click handler, so a second tap on it neither writes nor
 * tracks.
 */
export function UnitSwitch({ unit, onChange }: UnitSwitchProps) {
  return (
    <div className={styles.switch} role="radiogroup" aria-label="Unit">
      {units.map((value) => (
        <button
          key={value}
          type="button"
          role="radio"
          aria-checked={value === unit}
          onClick={value === unit ? undefined : () => onChange(value)}
        >
          {value}
        </button>
      ))}
    </div>
  );
}
