/**
 * Text with markup that comes from outside:
 *
 *   <SafeHtml className={styles.note} html={card.subHeading} />
 *   <SafeHtml html={message.title} allow="inline" />
 *
 * `allow` says which tags survive; the text of all others stays. "text" (the default) is what a
 * written page needs: paragraphs, headings, lists, tables, emphasis. "inline" is for one line: font,
 * span and strong. Of styles, colours and the look of letters survive. Nothing that loads, leads
 * away or runs gets through, pictures included. Links survive where `onLink` opens them, and only
 * those to web pages. An empty text draws nothing.
 */
import createPurifier, { type Config } from 'dompurify';
import { useMemo, type MouseEvent } from 'react';
import { webAddressOrNone } from './web_address';

const inline = ['font', 'span', 'strong'];
const blocks = 'p div br hr h1 h2 h3 h4 h5 h6 ul ol li blockquote table thead tbody tr th td';
const emphasis = 'b i em u s small sub sup';
const text = [...inline, ...blocks.split(' '), ...emphasis.split(' ')];
const tags = { inline, text, linked: [...text, 'a'] };

const styles = [
  'color',
  'background-color',
  'font-family',
  'font-size',
  'font-style',
  'font-weight',
  'letter-spacing',
  'line-height',
  'text-align',
  'text-decoration',
];

/**
 * The largest sizes that a text may ask for. Numbers without a unit are multiples of the letters'
 * size.
 */
const mostOf: Partial<Record<string, string>> = {
  'font-size': '32px',
  'line-height': '48px',
  'letter-spacing': '8px',
};

/** Limits a size, so that a typing error in a text can't push the rest of the page away. */
function capped(name: string, value: string): string {
  const most = mostOf[name];
  if (!most || !/^[-.\d]/.test(value)) return value;
  return Number.isNaN(Number(value)) ? `clamp(0px, ${value}, ${most})` : `clamp(0, ${value}, 3)`;
}

const purifier = createPurifier(window);
purifier.addHook('afterSanitizeAttributes', (element) => {
  const { style } = element as HTMLElement;
  if (!element.hasAttribute('style')) return;
  const kept = styles.map((name) => [name, style.getPropertyValue(name)] as const);
  const plain = kept.filter(
    ([, value]) => (value && value !== 'initial' && !value.includes('(')) || /^rgba?\(/.test(value),
  );
  const safe = plain.map(([name, value]) => `${name}:${capped(name, value)}`);
  if (safe.length) element.setAttribute('style', safe.join(';'));
  else element.removeAttribute('style');
});

purifier.addHook('afterSanitizeAttributes', (element) => {
  const link = element.getAttribute('href');
  if (link === null) return;
  const address = webAddressOrNone(link);
  if (address) element.setAttribute('href', address);
  else element.removeAttribute('href');
});

const common: Config = {
  ALLOWED_ATTR: ['href', 'style', 'color', 'face', 'size', 'colspan', 'rowspan'],
  ALLOW_DATA_ATTR: false,
  ALLOW_ARIA_ATTR: false,
};

type AllowedHtml = keyof typeof tags;

function safeHtml(html: string, allow: AllowedHtml = 'text'): string {
  return purifier.sanitize(html, { ...common, ALLOWED_TAGS: tags[allow] });
}

interface SafeHtmlProps {
  html: string | undefined;
  allow?: 'inline' | 'text';
  className?: string;
  /** Gets the whole address of a link that is tapped; without it, links are plain text. */
  onLink?: (address: string) => void;
}

export function SafeHtml({ html = '', allow = 'text', className, onLink }: SafeHtmlProps) {
  const kept = onLink ? 'linked' : allow;
  const safe = useMemo(() => safeHtml(html, kept), [html, kept]);
  if (!safe) return null;
  const follow = (event: MouseEvent) => {
    const link = (event.target as Element).closest('a');
    if (!link) return;
    event.preventDefault();
    if (link.href) onLink?.(link.href);
  };
  return <div className={className} onClick={follow} dangerouslySetInnerHTML={{ __html: safe }} />;
}
