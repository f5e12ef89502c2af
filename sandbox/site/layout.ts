/** Texts in a page are written by the sandbox, or escaped by this. */
export const escaped = (text: string): string =>
  text
    .replaceAll('&', '&amp;')
    .replaceAll('<', '&lt;')
    .replaceAll('>', '&gt;')
    .replaceAll('"', '&quot;');

/**
 * The style that all pages made by layout share. The font addresses start at the root, so they
 * work from a page at any depth, and swap shows the text in a fallback font until they arrive.
 * Colours are custom properties, which a page's own style can use as well.
 */
const look = `
  @font-face { font-family: Playfair; font-weight: 400 900; font-display: swap;
    src: url(/sandbox/playfair.woff2) format("woff2"); }
  @font-face { font-family: Roboto; font-weight: 100 900; font-display: swap;
    src: url(/sandbox/roboto.woff2) format("woff2"); }
  :root { --ink: #1d1a18; --soft: #6d6560; --line: #e4dad0; --ivory: #fbf7f1; --red: #bc3d19;
    color-scheme: light; }
  * { box-sizing: border-box; }
  html { -webkit-text-size-adjust: 100%; scroll-behavior: smooth; }
  body { margin: 0; background: var(--ivory); color: var(--ink);
    font: 16px/1.6 Roboto, system-ui, -apple-system, "Segoe UI", sans-serif; }
  a { color: var(--red); text-underline-offset: 3px; }
  h1, h2, h3, .brand { font-family: Playfair, Georgia, "Times New Roman", serif; font-weight: 500;
    line-height: 1.2; }
  h1 { font-size: clamp(30px, 7vw, 46px); margin: 0 0 12px; text-wrap: balance; }
  h2 { font-size: 21px; margin: 36px 0 8px; }
  p, ul, ol { margin: 0 0 14px; }
  ul, ol { padding-left: 20px; }
  .site { display: flex; flex-wrap: wrap; align-items: center; gap: 8px 24px; padding: 18px 20px;
    border-bottom: 1px solid var(--line); background: #fff; }
  .brand { color: var(--ink); text-decoration: none; font-size: 22px; letter-spacing: 0.34em;
    margin-right: auto; }
  .site nav { display: flex; flex-wrap: wrap; gap: 4px 18px; font-size: 14px; }
  .site nav a { color: var(--ink); text-decoration: none; padding: 6px 0; }
  .site nav a:hover, .site nav a[aria-current] { color: var(--red); }
  main { max-width: 720px; margin: 0 auto; padding: 32px 20px 72px; }
  .lead { font-size: 18px; color: var(--soft); margin-bottom: 28px; text-wrap: pretty; }
  .card { background: #fff; border: 1px solid var(--line); border-radius: 6px; padding: 20px;
    margin: 0 0 16px; }
  .card h2, .card h3 { margin-top: 0; }
  details { border-bottom: 1px solid var(--line); }
  summary { cursor: pointer; padding: 16px 0; font-weight: 500; }
  footer { border-top: 1px solid var(--line); padding: 24px 20px 40px; text-align: center;
    color: var(--soft); font-size: 13px; }
  :focus-visible { outline: 2px solid var(--red); outline-offset: 2px; }
`;

/** The links at the top of a page; `current` is the path of the one that is open. */
export const navigation = (links: [label: string, path: string][], current: string): string =>
  `<nav>${links
    .map(
      ([label, path]) =>
        `<a href="${path}"${path === current ? ' aria-current="page"' : ''}>${label}</a>`,
    )
    .join('')}</nav>`;

/**
 * The title is plain text and is escaped by layout. Main, header and footer are markup and go in
 * as they stand, so whoever builds them has to escape the texts inside.
 */
interface Page {
  title: string;
  main: string;
  /** What stands above and below the page; the app shows its own. */
  header?: string;
  footer?: string;
  /**
   * Comes after the shared style in the same element, so a rule of equal weight wins: the store
   * page widens main from 720 to 980 pixels this way.
   */
  style?: string;
}

/**
 * Pass the title unescaped: "Terms & Conditions" is turned into "Terms &amp; Conditions" here, and
 * escaping it beforehand would do so twice. The defaults also apply to a value given as undefined,
 * which lets sitePage hand over a style that may not exist.
 */
export const layout = ({
  title,
  main,
  header = '',
  footer = '',
  style = '',
}: Page): string => `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escaped(title)} · VEMRA</title>
<style>${look}${style}</style>
</head>
<body>
${header}
<main>${main}</main>
${footer}
</body>
</html>`;
