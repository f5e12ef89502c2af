/*
 * Receives what the app reports to Segment, the visual search and New Relic, and hands each report
 * to world.arrive under the name of its client. Every route unpacks the format of its own service,
 * with one entry for each event or error in a batch, and answers in the shape its sender expects.
 * Other posts below this base get an empty object and leave no entry.
 */
import { file, json } from '../http/answer';
import { isObject, objectOf, textOf } from '../http/request';
import { get, post } from '../http/router';
import type { Service } from '../http/service';

const PIXEL = Buffer.from('R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7', 'base64');
const ENABLED = 1;

/**
 * A missing or malformed list counts as empty, so a bad report leads to no entries rather than an
 * error.
 */
const objectsIn = (value: unknown): Record<string, unknown>[] =>
  Array.isArray(value) ? value.filter(isObject) : [];

/** Stands for the outside services that the app reports to, each with the interface of its own. */
export const collector: Service = {
  access: 'open',
  base: '/collector',
  routes: [
    post('/v1/batch', ({ env, world, body, header }) => {
      // Basic authorization is the base64 of a user and a password with a colon between them. The
      // write key is the user and the password is empty, so for the key abc the decoded text must
      // be abc: with the colon.
      const key = Buffer.from(header('authorization').replace(/^Basic /, ''), 'base64').toString();
      if (key !== `${env.VITE_SEGMENT_WRITE_KEY}:`) return json({ success: false }, 401);
      for (const call of objectsIn(body.batch)) {
        // Track calls are named by their event. Calls without one, such as identify, fall back to
        // their type.
        const what = textOf(call, 'event') || textOf(call, 'type');
        world.arrive({ id: textOf(call, 'messageId'), client: 'Segment', call: what, args: call });
      }
      return json({ success: true });
    }),

    get('/v3/__va.gif', ({ world, url }) => {
      // The report travels in the address, so there is no body to read. If a parameter is
      // repeated, its last value counts.
      const args = Object.fromEntries(url.searchParams);
      world.arrive({ client: 'Visual search', call: args.action ?? '', args });
      return file('image/gif', PIXEL, 0);
    }),

    // The monitoring agent first reports its page, and is told what else is wanted.
    post('/1/:key', () =>
      json({
        app: { agents: [{ entityGuid: 'sandbox' }], nrServerTime: Date.now() },
        err: ENABLED,
        ins: ENABLED,
        log: ENABLED,
        logapi: ENABLED,
      }),
    ),
    post('/jserrors/1/:key', ({ world, body }) => {
      for (const error of objectsIn(body.err)) {
        // The message lies inside params, while the entry keeps the whole error as its arguments.
        const call = textOf(objectOf(error, 'params'), 'message');
        world.arrive({ client: 'New Relic', call: `Error ${call}`, args: error });
      }
      return json({});
    }),
    post('/ins/1/:key', ({ world, body }) => {
      for (const event of objectsIn(body.ins)) {
        world.arrive({ client: 'New Relic', call: textOf(event, 'eventType'), args: event });
      }
      return json({});
    }),
    post('/*', () => json({})),
  ],
};
