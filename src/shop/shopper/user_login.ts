import { known } from '@/core/utils/texts';
import {
  asObject,
  orElse,
  own,
  record,
  text,
  type Field,
  type JsonObject,
  type Of,
} from '@/core/utils/json_record';

const UNKNOWN = 'null';

/** An absent value becomes the text "null". */
const anyText = (key: string): Field<string | undefined> => orElse(text(key), UNKNOWN);

const fields = record({
  customer_id: anyText('customer_id'),
  firstname: anyText('firstname'),
  name: anyText('name'),
  email: anyText('email'),
  dob: anyText('dob'),
  gender: text('gender'),
  mobile: anyText('mobile'),
  referral_code: anyText('referral_code'),
  action: anyText('action'),
  error: own<string>('error'),
  success: own<string>('success'),
});

const NO_BIRTHDAY = '0000-00-00';

/**
 * The signed-in shopper. `success` is set after a call that worked; after a failure, only `error`
 * is set.
 */
export type UserLogin = Of<typeof fields>;

export const UserLogin = {
  /** Reads a whole answer, its data alone or a stored record. */
  fromJson(json: unknown): UserLogin {
    const source = asObject(json);
    const enveloped = 'data' in source;
    const data = enveloped ? asObject(source.data, 'data') : source;
    const user = fields.fromJson(data);
    if (enveloped && user.customer_id === UNKNOWN) delete user.customer_id;
    return { ...user, success: 'Details Updated Successfully' };
  },

  toJson: (user: UserLogin): JsonObject => fields.toJson(user),

  /** The details that the shopper can change. */
  toBody({ name, mobile, dob, gender }: UserLogin): JsonObject {
    const body = {
      name: known(name) ?? '',
      mobile: known(mobile) ?? '',
      gender: known(gender) ?? '',
    };
    return known(dob) && dob !== NO_BIRTHDAY ? { ...body, dob } : body;
  },
};
