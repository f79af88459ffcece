import { FileContent } from '../web/answer.ts';
import { DAY, DAY_KEY, INSTANT, TIME } from './dates.ts';
import type { Leeway } from './leeway.ts';

type Members = Record<string, unknown>;

const LEFT_OUT = undefined;
const WITHOUT_BODY = new FileContent('text/plain', Buffer.alloc(0));

/**
 * Tells the same as another service would. Each seed takes the next of the ways that there are, and so does each row
 * of a list; a service writes all its days alike.
 */
export function retell(told: unknown, leeway: Leeway, seed: number, row = 0): unknown {
  if (leeway.isUnread) return pick([told, LEFT_OUT, null, WITHOUT_BODY, true], seed);
  if (Array.isArray(told)) return retellList(told, leeway, seed, row);
  if (!isRecord(told)) return told;
  const { each, isByDay } = leeway;
  if (!each && !isByDay) return retellRecord(told, leeway, seed, row);
  return Object.fromEntries(
    Object.entries(told).map(([key, one], index) => [
      isByDay ? pick(DAY_KEY, seed)(key) : key,
      each ? retell(one, each, seed, row + index) : one,
    ]),
  );
}

function retellList(list: unknown[], leeway: Leeway, seed: number, row: number): unknown[] {
  const retold = list.map((one, index) => retell(one, leeway, seed, row + index));
  const [first] = retold;
  if (leeway.newcomer && isRecord(first)) retold.push({ ...first, ...leeway.newcomer });
  return leeway.isUnordered ? retold.reverse() : retold;
}

function retellRecord(record: Members, leeway: Leeway, seed: number, row: number): Members {
  const retold: Members = { ...record, sinceNextVersion: { isNew: true } };
  const change = (names = '', changed: (value: unknown, turn: number) => unknown) => {
    for (const [index, name] of names.split(/\s+/).entries()) {
      if (name in record) retold[name] = changed(retold[name], seed + index);
    }
  };

  for (const [name, inner] of Object.entries(leeway.inside ?? {})) {
    change(name, (value) => retell(value, inner, seed, row));
  }
  change(leeway.days, writtenAs(DAY));
  change(leeway.times, writtenAs(TIME));
  change(leeway.instants, writtenAs(INSTANT));
  for (const [name, unknown] of Object.entries(leeway.unknown ?? {})) {
    change(name, (value, turn) => pick([value, unknown], turn + row));
  }
  change(leeway.ifAny, (value, turn) =>
    isNothing(value) ? pick(waysToLack(value), turn + row) : value,
  );
  change(leeway.spare, (value, turn) => pick([value, ...waysToLack(value)], turn + row));
  return retold;
}

/** An empty list or text can only stand where one is expected. */
function waysToLack(value: unknown): unknown[] {
  if (Array.isArray(value)) return [LEFT_OUT, null, []];
  return typeof value === 'string' ? [LEFT_OUT, null, ''] : [LEFT_OUT, null];
}

const isNothing = (value: unknown) => !value || (Array.isArray(value) && value.length === 0);

const writtenAs = (ways: ((text: string) => string)[]) => (value: unknown, turn: number) =>
  typeof value === 'string' && value ? pick(ways, turn)(value) : value;

const pick = <Way>(ways: Way[], turn: number) => ways[turn % ways.length] as Way;

const isRecord = (value: unknown): value is Members =>
  typeof value === 'object' && value !== null && !(value instanceof FileContent);
