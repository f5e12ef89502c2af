import { base64OfText } from '@/core/utils/base64';
import type { JsonObject } from '@/core/utils/json_record';

/** A new account. The shopper has already proved that the e-mail address is hers. */
export interface Registration {
  email: string;
  password: string;
}

export const Registration = {
  toJson: ({ email, password }: Registration): JsonObject => ({
    email,
    name: '',
    password: base64OfText(password),
    dob: '',
    mobile: '',
    referrer: '',
    gender: '',
    type: 'otp',
  }),
};
