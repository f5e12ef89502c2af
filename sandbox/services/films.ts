import { readFile } from 'node:fs/promises';
import { file, html } from '../http/answer';
import { get } from '../http/router';
import { openService } from '../http/service';
import { lostPage } from '../site/pages';

const filmOf = (name: string) => new URL(`../data/films/${name}`, import.meta.url);

/** The products' videos. A browser asks for them piece by piece, and starts with the first. */
export const films = openService([
  get('/uploads/film/:name', async ({ params: { name = '' }, header }) => {
    const film =
      /^[\w-]+\.webm$/.test(name) && (await readFile(filmOf(name)).catch(() => undefined));
    if (!film) return html(lostPage(), 404);
    const whole = file('video/webm', film, 365);
    const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(header('range')) ?? [];
    if (from === undefined) return whole;
    const first = Number(from);
    const last = Math.min(to ? Number(to) : Infinity, film.length - 1);
    const range = { 'Content-Range': `bytes ${first}-${last}/${film.length}` };
    const headers = { ...whole.headers, ...range };
    return { status: 206, headers, body: film.subarray(first, last + 1) };
  }),
]);
