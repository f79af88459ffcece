import { Parser } from 'htmlparser2';
import { keepTyped } from './keepTyped';

/** Letters of one look. */
export interface HtmlRun {
  text: string;
  isBold?: boolean;
  isItalic?: boolean;
  isUnderlined?: boolean;
  isStruck?: boolean;
  link?: string;
}

export interface HtmlBlock {
  isHeading: boolean;
  /** How many lists the block stands in. */
  depth: number;
  /** Before the first block of a list's item. */
  bullet?: string;
  runs: HtmlRun[];
}

type Look = Omit<HtmlRun, 'text'>;

const LOOKS: Record<string, Look> = {
  b: { isBold: true },
  strong: { isBold: true },
  th: { isBold: true },
  i: { isItalic: true },
  em: { isItalic: true },
  u: { isUnderlined: true },
  ins: { isUnderlined: true },
  s: { isStruck: true },
  strike: { isStruck: true },
  del: { isStruck: true },
};
const WITHOUT_TEXT = /^(script|style|head|title|template|iframe|object|svg|select|textarea)$/;
const BLOCK =
  /^(p|div|h[1-6]|ul|ol|li|table|tr|blockquote|pre|section|article|header|footer|hr|d[ltd])$/;
const HEADING = /^h[1-6]$/;
const SPACE = /[ \t\r\n]+/g;
const SAFE_LINK = /^(https?|mailto|tel|sms):/i;

/**
 * What a person outside the app wrote, as plain blocks of text. Only what is named above has an effect:
 * scripts, styles, frames, pictures and links into other apps are left out. What may just as well have been typed
 * keeps its lines, and all that isn't HTML.
 */
export function readHtml(html: string, mayBeTyped = false): HtmlBlock[] {
  const blocks: HtmlBlock[] = [];
  const looks: Look[] = [{}];
  const lists: { number?: number }[] = [];
  let block: HtmlBlock | undefined;
  let bullet: string | undefined;
  let isHeading = false;
  let hiddenDepth = 0;

  function write(text: string) {
    if (!block) {
      if (!text.trim()) return;
      block = { isHeading, depth: lists.length, bullet, runs: [] };
      bullet = undefined;
      blocks.push(block);
    }
    const written = block.runs.at(-1)?.text;
    const isNew = written === undefined;
    const isAtLineStart = isNew || /\s$/.test(written);
    const newText = isAtLineStart ? text.replace(isNew ? /^[ \n]+/ : /^ /, '') : text;
    if (newText) block.runs.push({ ...looks.at(-1), text: newText });
  }

  const parser = new Parser({
    onopentag(name, { href = '' }) {
      const link = href.trim();
      looks.push({ ...looks.at(-1), ...LOOKS[name], ...(SAFE_LINK.test(link) && { link }) });
      if (WITHOUT_TEXT.test(name)) hiddenDepth++;
      if (name === 'br' && block) block.runs.push({ text: '\n' });
      if (name === 'td' || name === 'th') write(' ');
      if (!BLOCK.test(name)) return;
      block = undefined;
      isHeading = HEADING.test(name);
      if (name === 'ul') lists.push({});
      if (name === 'ol') lists.push({ number: 1 });
      if (name === 'li') {
        const list = lists.at(-1);
        bullet = list?.number === undefined ? '•' : `${list.number++}.`;
      }
    },
    ontext(text) {
      if (hiddenDepth === 0) write(mayBeTyped ? withLineBreaks(text) : text.replace(SPACE, ' '));
    },
    onclosetag(name) {
      looks.pop();
      if (WITHOUT_TEXT.test(name)) hiddenDepth--;
      if (!BLOCK.test(name)) return;
      block = undefined;
      isHeading = false;
      if (name === 'ul' || name === 'ol') lists.pop();
    },
  });
  parser.end(mayBeTyped ? keepTyped(html) : html);
  for (const { runs } of blocks) {
    const last = runs.at(-1);
    if (last) last.text = withoutLastLineBreaks(last.text);
  }
  return blocks;
}

/** Spaces become one first: what stands in a text from outside must never make a search slow. */
function withLineBreaks(text: string): string {
  return text.replace(/[ \t]+/g, ' ').replace(/ ?(?:\r\n?|\n) ?/g, '\n');
}

function withoutLastLineBreaks(text: string): string {
  let end = text.length;
  while (text[end - 1] === '\n') end--;
  return text.slice(0, end);
}
