/*
 * Checks that a note turns the support address into a mail link and leaves other text as it is.
 * The address comes from the deployment, so the test holds for whichever one is set.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test } from 'vitest';
import { deployment } from '@/platform/deployment';
import { FindContactDeeplink } from './contact_text';

const address = deployment.supportEmail;
const link = `<a href="mailto:${address}">${address}</a>`;

test.each([
  [`Write to ${address} before Friday.`, `Write to ${link} before Friday.`],
  ['Nothing can be changed now.', 'Nothing can be changed now.'],
])('%s', (text, wanted) => {
  const drawn = renderToStaticMarkup(<FindContactDeeplink text={text} />);
  // Class names come from a CSS module and say nothing about the link, so they are cut out before
  // comparing.
  expect(drawn.replace(/ class="[^"]*"/g, '')).toBe(wanted);
});
