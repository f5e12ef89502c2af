import { readFile } from 'node:fs/promises';
import { file, html, type Answer } from '../http/answer';
import type { ShopRequest } from '../http/request';
import { get } from '../http/router';
import { openService } from '../http/service';
import { lostPage } from '../site/pages';

const filmOf = (name: string) => new URL(`../data/films/${name}`, import.meta.url);

/** The products' videos, and the one that explains how to allow the camera. */
export const films = openService([
  get('/uploads/film/:name', (request) => play(request.params.name!, request)),
  get('/uploads/videos/2020/Android-Access.mp4', (request) =>
    play('allow-the-camera.webm', request),
  ),
]);

/** A browser asks for a film piece by piece, and starts with the first. */
async function play(name: string, { header }: ShopRequest): Promise<Answer> {
  const film = /^[\w-]+\.webm$/.test(name) && (await readFile(filmOf(name)).catch(() => undefined));
  if (!film) return html(lostPage(), 404);
  const whole = file('video/webm', film, 365);
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(header('range')) ?? [];
  if (from === undefined) return whole;
  const first = Number(from);
  const last = Math.min(to ? Number(to) : Infinity, film.length - 1);
  const range = { 'Content-Range': `bytes ${first}-${last}/${film.length}` };
  const headers = { ...whole.headers, ...range };
  return { status: 206, headers, body: film.subarray(first, last + 1) };
}
