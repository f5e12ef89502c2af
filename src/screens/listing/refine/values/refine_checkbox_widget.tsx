/*
 * Draws one value as a row whose tick is read from the provider, not kept here, so that unticking
 * it elsewhere shows as well.
 */
import type { RefineModel } from '@/shop/listing/refine_model';
import { useModel } from '@/core/state/use_model';
import type { GroupName } from '../refine_groups';
import type { RefineProvider } from '../refine_provider';
import { CheckRow } from './check_row';

interface RefineCheckboxWidgetProps {
  refine: RefineProvider;
  name: GroupName;
  value: RefineModel;
  onChange: (value: RefineModel) => void;
}

/** A value, and how many products have it. */
export function RefineCheckboxWidget(props: RefineCheckboxWidgetProps) {
  const { refine, name, value, onChange } = props;
  // Ticks are matched by selfId, so they hold when an answer replaces the value objects.
  const isTicked = useModel(refine, (model) => model.isTicked(name, value));
  return (
    <CheckRow
      label={value.name}
      isTicked={isTicked}
      onChange={() => onChange(value)}
      count={value.count}
      colour={name === 'Color' ? { code: value.colorCode } : undefined}
    />
  );
}
