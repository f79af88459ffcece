import { findLinks } from './findLinks';
import { readHtml } from './html';
import type { HtmlBlock, HtmlRun } from './htmlBlocks';

const WEB = /^https?:/i;

/**
 * What a colleague wrote, which may be HTML: letters with a look, and lines. Only web addresses are
 * links, also those that were merely typed.
 */
export function readMessage(html: string): HtmlRun[] {
  if (!/[<&]/.test(html)) return findLinks(html);
  const blocks = readHtml(html, true);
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
