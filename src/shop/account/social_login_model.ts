import { own, record, text, type Of } from '@/core/utils/json_record';

/** An account that an outside service has confirmed. If it hasn't, only `error` is set. */
export const SocialLoginModel = record({
  email: text('email'),
  token: text('token'),
  name: text('name'),
  type: text('type'),
  social_id: text('social_id'),
  error: own<string>(),
});
export type SocialLoginModel = Of<typeof SocialLoginModel>;
