/**
 * Text with markup that comes from outside:
 *
 *   <SafeHtml className={styles.note} html={card.subHeading} />
 *   <SafeHtml html={message.title} allow="inline" />
 *
 * `allow` says which tags survive; the text of all others stays. "text" (the default) is what a
 * written page needs: paragraphs, headings, lists, tables, emphasis. "inline" is for one line: font,
 * span and strong. Of styles, colours and the look of letters survive. Nothing that loads, leads
 * away or runs gets through, links and pictures included. An empty text draws nothing.
 */
import createPurifier, { type Config } from 'dompurify';
import { useMemo } from 'react';

const inline = ['font', 'span', 'strong'];
const blocks = 'p div br hr h1 h2 h3 h4 h5 h6 ul ol li blockquote table thead tbody tr th td';
const emphasis = 'b i em u s small sub sup';
const tags = { inline, text: [...inline, ...blocks.split(' '), ...emphasis.split(' ')] };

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

const purifier = createPurifier(window);
purifier.addHook('afterSanitizeAttributes', (element) => {
  const { style } = element as HTMLElement;
  if (!element.hasAttribute('style')) return;
  const kept = styles.map((name) => [name, style.getPropertyValue(name)] as const);
  const plain = kept.filter(([, value]) => value && !value.includes('(') || /^rgba?\(/.test(value));
  if (plain.length) element.setAttribute('style', plain.map((pair) => pair.join(':')).join(';'));
  else element.removeAttribute('style');
});

const common: Config = {
  ALLOWED_ATTR: ['style', 'color', 'face', 'size', 'colspan', 'rowspan'],
  ALLOW_DATA_ATTR: false,
  ALLOW_ARIA_ATTR: false,
};

export type AllowedHtml = keyof typeof tags;

export function safeHtml(html: string, allow: AllowedHtml = 'text'): string {
  return purifier.sanitize(html, { ...common, ALLOWED_TAGS: tags[allow] });
}

interface SafeHtmlProps {
  html: string | undefined;
  allow?: AllowedHtml;
  className?: string;
}

export function SafeHtml({ html = '', allow = 'text', className }: SafeHtmlProps) {
  const safe = useMemo(() => safeHtml(html, allow), [html, allow]);
  if (!safe) return null;
  return <div className={className} dangerouslySetInnerHTML={{ __html: safe }} />;
}
