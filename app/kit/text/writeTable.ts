import type { HtmlBlock, HtmlRun } from './htmlBlocks';

export interface HtmlCell {
  blocks: HtmlBlock[];
  isHeading: boolean;
  /** Over how many it reaches. */
  columns: number;
  rows: number;
}

/** Nobody counts columns by ear. */
const between = (heading?: string): HtmlRun => ({
  text: ' | ',
  heard: heading ? `, ${heading}: ` : ', ',
});
const EMPTY: HtmlRun = { text: '–', heard: 'blank' };
const AS_BEFORE: HtmlRun = { text: '…', heard: 'as before' };

/**
 * Each row as a line of all its cells: without the empty ones, the number for the night would stand under "Day". What
 * only lays out a page, such as a table with one column, is written as if there were no table.
 */
export function writeTable(table: HtmlCell[][], depth: number): HtmlBlock[] {
  const rows = spread(table);
  const columns = findColumns(rows);
  const written = new Set<HtmlCell>();
  let headings: string[] = [];

  function writeCell(cell: HtmlCell | undefined): HtmlRun[] {
    if (!isFilled(cell)) return [EMPTY];
    const runs = inOneLine(cell.blocks);
    if (written.has(cell) && lengthOf(runs) > LONGEST_REPEATED) return [AS_BEFORE];
    written.add(cell);
    return runs;
  }

  return rows.flatMap((row) => {
    const filled = [...new Set(row)].filter(isFilled);
    if (filled.length === 0) return [];
    if (columns.length === 0 || new Set(row).size === 1 || filled.some(holdsPage)) {
      const isNew = (cell: HtmlCell) => !written.has(cell) && written.add(cell);
      return filled.filter(isNew).flatMap(({ blocks }) => blocks);
    }
    const cells = columns.filter((column) => column < row.length).map((column) => row[column]);
    const texts = cells.map(writeCell);
    const runs = texts.flatMap((text, index) => [
      ...(index ? [between(headings[index])] : []),
      ...text,
    ]);
    if (cells.every((cell) => cell?.isHeading)) headings = texts.map(toHeading);
    return [{ isHeading: false, depth, runs }];
  });
}

type Row = (HtmlCell | undefined)[];

/** A cell that reaches over several places stands in each of them. */
function spread(table: HtmlCell[][]): Row[] {
  const rows: Row[] = table.map(() => []);
  table.forEach((cells, top) => {
    let left = 0;
    for (const cell of cells) {
      while (rows[top]?.[left]) left++;
      for (const row of rows.slice(top, top + cell.rows)) {
        for (let column = left; column < left + cell.columns; column++) row[column] = cell;
      }
    }
  });
  return rows;
}

/** None where all that there is stands in one of them: then the others only keep a distance. */
function findColumns(rows: Row[]): number[] {
  const columns = new Set<number>();
  const filled = new Set<number>();
  for (const row of rows) {
    if (new Set(row).size === 1) continue;
    row.forEach((cell, column) => {
      if (column > 0 && cell === row[column - 1]) return;
      columns.add(column);
      if (isFilled(cell)) filled.add(column);
    });
  }
  return filled.size > 1 ? [...columns].sort((one, other) => one - other) : [];
}

const isFilled = (cell: HtmlCell | undefined): cell is HtmlCell => Boolean(cell?.blocks.length);

/** More than a value: texts under headings, or a table of its own. */
const holdsPage = ({ blocks }: HtmlCell) =>
  blocks.length > 1 &&
  blocks.some(({ isHeading, runs }) => isHeading || runs.some(({ heard }) => heard));

/** A longer one, said or written again and again, would hide what differs. */
const LONGEST_REPEATED = 80;
const lengthOf = (runs: HtmlRun[]) => runs.reduce((length, { text }) => length + text.length, 0);
const toHeading = (runs: HtmlRun[]) =>
  lengthOf(runs) > LONGEST_REPEATED || runs.includes(EMPTY)
    ? ''
    : runs.map(({ text }) => text).join('');

/** A second line would look like the next row. */
function inOneLine(blocks: HtmlBlock[]): HtmlRun[] {
  let last = ' ';
  const join = (before: string) => (before === ' ' ? '' : /[.,:;!?]/.test(before) ? ' ' : ', ');
  const runs = blocks
    .flatMap(({ bullet = '', runs }) => [
      { text: '\n' },
      ...(/\d/.test(bullet) ? [{ text: `${bullet} ` }] : []),
      ...runs,
    ])
    .map((run) => {
      const { text } = run;
      const line = text.replace(/\n+/g, (_, at: number) => join(text.charAt(at - 1) || last));
      last = line.at(-1) ?? last;
      return line === text ? run : { ...run, text: line };
    });
  const end = runs.pop();
  return [...runs, ...(end ? [{ ...end, text: end.text.trimEnd() }] : [])].filter(
    ({ text }) => text,
  );
}
