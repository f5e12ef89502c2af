import {
  int,
  isJsonObject,
  list,
  object,
  orFail,
  record,
  text,
  type Field,
  type Of,
} from '@/core/utils/json_record';

/** A value that is nested inside `record` in the answer, but is stored at the top level. */
function inside<T>(record: string, field: Field<T>, writtenAs: string): Field<T> {
  return {
    key: writtenAs,
    read(_, source) {
      const inner = source[record];
      return isJsonObject(inner) ? field.read(inner[field.key], inner) : field.read(undefined, {});
    },
    write: (value) => field.write(value),
  };
}

/** One place that a postal code belongs to. */
export const PinList = record({
  pincode: text('pincode'),
  countryName: inside('country', text('name'), 'countryName'),
  countryId: inside('country', int('id'), 'country_id'),
  stateName: inside('state', text('name'), 'stateName'),
  stateId: inside('state', int('id'), 'stateID'),
  mobileCode: inside('country', text('mobile_code'), 'mmobile_code'),
  city: text('city'),
});
export type PinList = Of<typeof PinList>;

const PinCodeListData = record({ list: list('list', PinList) });

export const PinCodeListModel = record({
  status: int('status'),
  message: text('message'),
  data: orFail(object('data', PinCodeListData)),
});
export type PinCodeListModel = Of<typeof PinCodeListModel>;
