/*
 * Turns a raw inbox message into what the inbox displays. An unreadable time makes fromJson throw,
 * while a text of the wrong type merely falls back to another text or to none. The age is worked
 * out once, at creation, and stays the same until the message is read again.
 */
import { isJsonObject, type JsonObject } from '@/core/utils/json_record';
import type { InboxMessage } from '@/platform/services/moengage';

export interface NotificationModel {
  /** These three may hold simple HTML. */
  title: string;
  subtitle: string;
  body: string;
  ageText: string;
  ageDays: number;
  picture?: string;
  /**
   * The original is kept because the inbox needs it to mark a message as clicked or to delete it.
   */
  message: InboxMessage;
  gcmWebUrl?: string;
}

const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined);

function richPush(moeFeatures: unknown): JsonObject {
  try {
    // A missing value becomes '', which isn't valid JSON either, so it ends in the catch like
    // broken text.
    const features: unknown = JSON.parse(textOf(moeFeatures) ?? '');
    return isJsonObject(features) && isJsonObject(features.richPush) ? features.richPush : {};
  } catch {
    return {};
  }
}

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/**
 * The longest unit is tried first. A negative age, from a clock that runs behind, passes every
 * check and becomes "Just now".
 */
function ageInWords(age: number): string {
  if (age >= DAY) return `${Math.trunc(age / DAY)} days ago`;
  if (age >= HOUR) return `${Math.trunc(age / HOUR)} hours ago`;
  return age >= 15 * MINUTE ? 'A few Minutes ago' : 'Just now';
}

export const NotificationModel = {
  fromJson(message: InboxMessage): NotificationModel {
    const { payload, receivedTime } = message;
    // A space between date and time becomes the "T" of the ISO format, which Date.parse is sure to
    // understand.
    const received = Date.parse(receivedTime.replace(' ', 'T'));
    if (Number.isNaN(received)) throw new TypeError(`"${receivedTime}" is no time`);
    const age = Date.now() - received;
    const rich = richPush(payload.moeFeatures);
    // An empty formatted text still wins over the plain one, because ?? only passes over undefined
    // here.
    const display = (key: string, plainKey: string) =>
      textOf(rich[key]) ?? textOf(payload[plainKey]) ?? '';
    return {
      title: display('title', 'gcm_title'),
      subtitle: display('subtitle', 'gcm_alert'),
      body: display('body', 'gcm_subtext'),
      ageText: ageInWords(age),
      ageDays: Math.trunc(age / DAY),
      picture: textOf(message.media?.url),
      message,
      gcmWebUrl: textOf(payload.gcm_webUrl) || undefined,
    };
  },
};
