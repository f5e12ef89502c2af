/*
 * Hands out a token, in a response header, to callers that send the right key.
 */
import { createHash } from 'node:crypto';
import { json } from '../http/answer';
import { get } from '../http/router';
import { openService } from '../http/service';

const TOKEN_MINUTES = 10;

/** A short-lived token that the app sends along with every request. */
export const headerToken = openService([
  get('/r4/getHDToken', ({ env, header }) => {
    if (header('x-nv-security-key') !== env.VITE_HEADER_TOKEN_KEY) {
      return json({ status: 400, message: 'Unknown security key' }, 400);
    }
    // Periods are counted from the epoch, not from the request: a token fetched at 10:09 is
    // replaced at 10:10. Nothing needs storing, as equal periods give equal tokens.
    const period = Math.floor(Date.now() / (TOKEN_MINUTES * 60_000));
    const token = createHash('sha256')
      .update(`${env.VITE_HEADER_TOKEN_KEY}${period}`)
      .digest('hex');
    return json({ status: 200, message: 'success' }, 200, {
      'X-NV-HD-Token': token,
    });
  }),
]);
