import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { runInThisContext } from 'node:vm';
import { answerOf } from './answers.mts';
import { type Figure, median } from './figure.mts';

const ROUNDS = 15;
const WEEKS_BEFORE = 5;
const WEEKS = 15;

declare global {
  /** Of pages/reading.tsx. */
  var readSchedule: (answer: unknown, firstDay: string, lastDay: string) => { rows: unknown[] };
}

/** All shifts of the hospital: from the service's answer to the rows of the list. */
export async function measureReading(folder: string): Promise<Figure> {
  runInThisContext(await readFile(join(folder, 'page.js'), 'utf8'));
  const text = answerOf(Number.POSITIVE_INFINITY, WEEKS * 7, WEEKS_BEFORE * 7);
  const { items } = JSON.parse(text);

  const parsing: number[] = [];
  const reading: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const start = performance.now();
    const answer = JSON.parse(text);
    const parsed = performance.now();
    readSchedule(answer, items[0].date, items.at(-1).date);
    parsing.push(parsed - start);
    reading.push(performance.now() - parsed);
  }

  return {
    what: `${items.length} shifts made into rows, against reading their JSON`,
    value: median(reading) / median(parsing),
    unit: 'times as long',
    aim: 2,
    details: `${Math.round(median(reading))} ms against ${Math.round(median(parsing))} ms`,
  };
}
