import { Parser } from 'htmlparser2';
import type { HtmlBlock, HtmlRun } from './htmlBlocks';
import { keepTyped } from './keepTyped';
import { type HtmlCell, writeTable } from './writeTable';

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
const BLOCK = new RegExp(
  `^(${[
    'p|div|h[1-6]|ul|ol|menu|li|d[ltd]|table|caption|tr|td|th|blockquote|pre|hr|address|center|figure|figcaption',
    'section|article|header|footer|main|aside|nav|hgroup|details|summary|dialog|form|fieldset|legend',
  ].join('|')})$`,
);
const BULLETED = /^(ul|menu)$/;
const CELL = /^t[dh]$/;
const HEADING = /^h[1-6]$/;
const SPACE = /[ \t\r\n]+/g;
/** In place of "0123456789+", and the last for each minus: on the line, "2<sup>1</sup>/<sub>2</sub> mg" would be 21/2 mg. */
const SHIFTED = new Map([
  ['sup', '⁰¹²³⁴⁵⁶⁷⁸⁹⁺⁻'],
  ['sub', '₀₁₂₃₄₅₆₇₈₉₊₋'],
]);
const SAFE_LINK = /^(https?|mailto|tel|sms):/i;

/**
 * What a person outside the app wrote, as plain blocks of text. Only what is named above has an effect:
 * scripts, styles, frames and links into other apps are left out, and pictures are never loaded. What may just as
 * well have been typed keeps its lines, and all that isn't HTML.
 */
export function readHtml(html: string, mayBeTyped = false): HtmlBlock[] {
  /** The text itself, and in it each open cell of a table. */
  const pages: HtmlBlock[][] = [[]];
  const tables: HtmlCell[][][] = [];
  const looks: Look[] = [{}];
  const lists: { number?: number }[] = [];
  const shifted: (string | undefined)[] = [];
  let block: HtmlBlock | undefined;
  let picture: HtmlRun | undefined;
  let bullet: string | undefined;
  let isHeading = false;
  let hiddenDepth = 0;

  function write(text: string, isPicture = false) {
    if (!text) return;
    if (!block) {
      if (!text.trim()) return;
      block = { isHeading, depth: lists.length, bullet, runs: [] };
      bullet = undefined;
      pages.at(-1)?.push(block);
    }
    const before = block.runs.at(-1);
    if (before && (isPicture || before === picture) && isOneWord(before.text, text)) {
      block.runs.push({ text: ' ' });
    }
    const written = block.runs.at(-1)?.text;
    const isNew = written === undefined;
    const isAtLineStart = isNew || /\s$/.test(written);
    const newText = isAtLineStart ? text.replace(isNew ? /^[ \n]+/ : /^ /, '') : text;
    if (newText) block.runs.push({ ...looks.at(-1), text: newText });
    if (isPicture) picture = block.runs.at(-1);
  }

  const hasCells = () => tables.length > 0 && tables.length <= DEEPEST_TABLE;

  function openCell(isHeading: boolean, { colspan, rowspan }: Attributes) {
    const cell = { blocks: [], isHeading, columns: readSpan(colspan), rows: readSpan(rowspan) };
    const rows = tables.at(-1);
    if (!rows?.length) rows?.push([]);
    rows?.at(-1)?.push(cell);
    pages.push(cell.blocks);
  }

  const parser = new Parser({
    onopentag(name, attributes: Attributes) {
      const link = attributes.href?.trim() ?? '';
      looks.push({ ...looks.at(-1), ...LOOKS[name], ...(SAFE_LINK.test(link) && { link }) });
      if (WITHOUT_TEXT.test(name)) hiddenDepth++;
      if (name === 'br' && block) block.runs.push({ text: '\n' });
      if (SHIFTED.has(name)) shifted.push(SHIFTED.get(name));
      if (name === 'img' && hiddenDepth === 0) write(describePicture(attributes), true);
      if (!BLOCK.test(name)) return;
      block = undefined;
      isHeading = HEADING.test(name);
      if (name === 'table') tables.push([]);
      if (name === 'tr') tables.at(-1)?.push([]);
      if (CELL.test(name) && hasCells()) openCell(name === 'th', attributes);
      if (BULLETED.test(name)) lists.push({});
      if (name === 'ol') lists.push({ number: 1 });
      if (name === 'li') {
        const list = lists.at(-1);
        bullet = list?.number === undefined ? '•' : `${list.number++}.`;
      }
    },
    ontext(text) {
      if (hiddenDepth > 0) return;
      const line = mayBeTyped ? withLineBreaks(text) : text.replace(SPACE, ' ');
      write(shiftDigits(line, shifted.at(-1)));
    },
    onclosetag(name) {
      looks.pop();
      if (WITHOUT_TEXT.test(name)) hiddenDepth--;
      if (SHIFTED.has(name)) shifted.pop();
      if (!BLOCK.test(name)) return;
      block = undefined;
      isHeading = false;
      if (BULLETED.test(name) || name === 'ol') lists.pop();
      if (CELL.test(name) && hasCells()) endLines(pages.pop());
      if (name === 'table') {
        for (const row of writeTable(tables.pop() ?? [], lists.length)) pages.at(-1)?.push(row);
      }
    },
  });
  parser.end(mayBeTyped ? keepTyped(html) : html);
  const [blocks = []] = pages;
  endLines(blocks);
  return blocks;
}

type Attributes = Record<string, string | undefined>;

/** What stands in a text from outside must never take long to read, or to draw. */
const DEEPEST_TABLE = 8;
const MOST_SPANNED = 20;
const readSpan = (span = '') => Math.min(Math.max(Number.parseInt(span, 10) || 1, 1), MOST_SPANNED);

const shiftDigits = (text: string, signs = '') =>
  signs ? text.replace(/[\d+−-]/g, (sign) => signs.at('0123456789+'.indexOf(sign)) ?? sign) : text;

const isOneWord = (before: string, text: string) =>
  /[\p{L}\p{N})]/u.test(before.slice(-1)) && /^[\p{L}\p{N}(]/u.test(text);

/** Nothing of those that keep a distance, or count who reads the text. */
function describePicture({ alt = '', width = '', height = '' }: Attributes): string {
  const isTiny = [width, height].some((size) => /^\s?[0-3](?:px)?\s?$/.test(size));
  return isTiny ? '' : alt.replace(SPACE, ' ').trim() || '(Picture)';
}

function endLines(blocks: HtmlBlock[] = []) {
  for (const { runs } of blocks) {
    const last = runs.at(-1);
    if (last) last.text = withoutLastLineBreaks(last.text);
  }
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
