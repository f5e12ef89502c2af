import type { RefineModel } from '@/core/models/refine_model';
import { useModel } from '@/core/state/use_model';
import type { GroupName } from '../data/refine_groups';
import type { RefineProvider } from '../data/refine_provider';
import { Swatch } from './swatch';
import styles from './refine_checkbox_widget.module.css';

interface RefineCheckboxWidgetProps {
  refine: RefineProvider;
  name: GroupName;
  value: RefineModel;
  onChange: (value: RefineModel) => void;
}

/** A value, and how many products have it. Of a colour the swatch is the box. */
export function RefineCheckboxWidget(props: RefineCheckboxWidgetProps) {
  const { refine, name, value, onChange } = props;
  const isTicked = useModel(refine, (model) => model.isTicked(name, value));
  const isColour = name === 'Color';
  return (
    <label className={styles.row} data-colour={isColour || undefined}>
      <input type="checkbox" checked={isTicked} onChange={() => onChange(value)} />
      {isColour && <Swatch code={value.colorCode} />}
      <span>{value.name}</span>
      {!!value.count && <small>{value.count}</small>}
    </label>
  );
}
