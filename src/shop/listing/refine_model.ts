import {
  any,
  bool,
  int,
  list,
  orElse,
  record,
  text,
  type Field,
  type Of,
  type Shape,
} from '@/core/utils/json_record';

const before = {
  name: text('name'),
  field: text('field'),
  token: text('token'),
  /** How to choose in a group: "multiple", "single" or "range". */
  selection: text('selection'),
  /** The entries are groups rather than values. */
  nested: bool('nested'),
};

const after = {
  selected: orElse(bool('selected'), false),
  value: any('value'),
  quickValue: any('quick_value'),
  count: int('count'),
  min: text('min'),
  max: text('max'),
  colorCode: text('colorCode'),
  selectedCount: orElse(int('selectedCount'), 0),
  selfId: text('selfId'),
  id: text('id'),
};

const flat = record({ ...before, ...after });

/** A filter group, one of its values, or a quick filter. */
export type RefineModel = Partial<Of<typeof flat>> & { list?: RefineModel[] };

const entries: Field<RefineModel[] | undefined> = list('list', {
  fromJson: (json) => RefineModel.fromJson(json),
  toJson: (model) => RefineModel.toJson(model),
});

const whole = record({ ...before, list: entries, ...after });

export const RefineModel: Shape<RefineModel> = {
  fromJson: whole.fromJson,
  toJson: (model) => whole.toJson(model as Of<typeof whole>),
};
