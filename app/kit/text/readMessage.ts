import { findLinks } from './findLinks';
import { type HtmlBlock, type HtmlRun, readHtml } from './html';

/**
 * Anything else that stands behind a "<" was typed, as in "K<3.5" and "Hb<Hct". So are words behind the name of a tag,
 * as in "<a few hours>": attributes have values.
 */
const TAGS = [
  'a|abbr|article|b|base|big|blockquote|body|br|button|center|code|dd|del|div|dl|dt|em|embed|font|footer|form',
  'h[1-6]|head|header|hr|html|i|iframe|img|input|ins|li|link|math|meta|object|ol|option|p|pre|s|script|section',
  'select|small|span|strike|strong|style|sub|sup|svg|table|tbody|td|template|text|textarea|tfoot|th|thead|title|tr',
  'u|ul|video',
].join('|');
const TYPED = new RegExp(`<(?!!--|/?(?:${TAGS})(?:[\\s/][^<>=]*=[^<>]*|[\\s/]*)>)`, 'gi');
const WEB = /^https?:/i;

/**
 * What a colleague wrote, which may be HTML: letters with a look, and lines. Only web addresses are
 * links, also those that were merely typed.
 */
export function readMessage(html: string): HtmlRun[] {
  if (!/[<&]/.test(html)) return findLinks(html);
  const blocks = readHtml(html.replace(TYPED, '&lt;'), true);
  return blocks.flatMap((block, index) => [
    ...(index ? [{ text: '\n' }] : []),
    ...(block.bullet ? [{ text: `${block.bullet} ` }] : []),
    ...joined(block).flatMap(withLinks),
  ]);
}

/** Each "&" begins a new run, also in the middle of an address. */
function joined({ runs }: HtmlBlock): HtmlRun[] {
  const result: HtmlRun[] = [];
  for (const { text, link, ...look } of runs) {
    const run = { ...look, ...(link && WEB.test(link) && { link }) };
    const last = result.at(-1);
    const { text: textBefore = '', ...before } = last ?? {};
    if (last && JSON.stringify(before) === JSON.stringify(run)) last.text = textBefore + text;
    else result.push({ ...run, text });
  }
  return result;
}

const withLinks = (run: HtmlRun): HtmlRun[] =>
  run.link ? [run] : findLinks(run.text).map((part) => ({ ...run, ...part }));
