import type { IncomingMessage } from 'node:http';
import type { Session } from '../state/session';
import type { World } from '../state/world';

export type Env = Record<string, string>;

export interface ShopRequest {
  url: URL;
  params: Record<string, string>;
  /** The JSON object of the body; empty when there is none. */
  body: Record<string, unknown>;
  /** The body as a form with files. */
  form(): Promise<FormData>;
  env: Env;
  world: World;
  /** The session of the shopper who asks. A request that names none counts as a new guest's. */
  session: Session;
  header(name: string): string;
}

const LARGEST_BODY = 12 * 1024 * 1024;

export async function readBody(message: IncomingMessage): Promise<Buffer> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of message as AsyncIterable<Buffer>) {
    size += chunk.length;
    if (size > LARGEST_BODY) throw new Error('The request is too large');
    chunks.push(chunk);
  }
  return Buffer.concat(chunks);
}

export const parseForm = (body: Buffer, type: string): Promise<FormData> =>
  new Response(new Uint8Array(body), { headers: { 'Content-Type': type } }).formData();

export function parseBody(body: Buffer): Record<string, unknown> {
  if (body.length === 0) return {};
  try {
    const parsed: unknown = JSON.parse(body.toString('utf8'));
    return isObject(parsed) ? parsed : {};
  } catch {
    return {};
  }
}

export const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The object under a key, empty when it is absent or of another type. */
export function objectOf(body: Record<string, unknown>, key: string): Record<string, unknown> {
  const value = body[key];
  return isObject(value) ? value : {};
}

/** The text under a key, empty when it is absent or of another type. */
export function textOf(body: Record<string, unknown>, key: string): string {
  const value = body[key];
  return typeof value === 'string' ? value.trim() : '';
}

/** The e-mail address of a body in small letters, empty when it is none. */
export function emailOf(body: Record<string, unknown>): string {
  const email = textOf(body, 'email').toLowerCase();
  return /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email) ? email : '';
}

export function urlOf(message: IncomingMessage): URL {
  const forwarded = message.headers['x-forwarded-proto'];
  const scheme = forwarded === 'https' ? 'https' : 'http';
  return new URL(`${scheme}://${message.headers.host || 'localhost'}${message.url ?? '/'}`);
}
