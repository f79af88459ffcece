import { FileContent } from '../web/answer.ts';
import { DAY, INSTANT, TIME } from './dates.ts';
import type { Leeway } from './leeway.ts';

type Members = Record<string, unknown>;

const LEFT_OUT = undefined;
const WITHOUT_BODY = new FileContent('text/plain', Buffer.alloc(0));

/** Tells the same as another service would. Each turn takes the next of the ways that there are. */
export function retell(told: unknown, leeway: Leeway, turn: number): unknown {
  if (leeway.isUnread) return pick([told, undefined, null, WITHOUT_BODY], turn);
  if (Array.isArray(told)) return retellList(told, leeway, turn);
  if (!isRecord(told)) return told;
  const { each } = leeway;
  if (!each) return retellRecord(told, leeway, turn);
  return Object.fromEntries(
    Object.entries(told).map(([key, one], index) => [key, retell(one, each, turn + index)]),
  );
}

function retellList(list: unknown[], leeway: Leeway, turn: number): unknown[] {
  const retold = list.map((one, index) => retell(one, leeway, turn + index));
  const [first] = retold;
  if (leeway.newcomer && isRecord(first)) retold.push({ ...first, ...leeway.newcomer });
  return leeway.isUnordered ? retold.reverse() : retold;
}

function retellRecord(record: Members, leeway: Leeway, turn: number): Members {
  const retold: Members = { ...record, sinceNextVersion: { isNew: true } };
  const retellAll = (names = '', retellOne: (value: unknown, turn: number) => unknown) => {
    for (const [index, name] of names.split(/\s+/).entries()) {
      if (name in record) retold[name] = retellOne(retold[name], turn + index);
    }
  };

  for (const [name, inner] of Object.entries(leeway.inside ?? {})) {
    retellAll(name, (value) => retell(value, inner, turn));
  }
  retellAll(leeway.days, writtenAs(DAY));
  retellAll(leeway.times, writtenAs(TIME));
  retellAll(leeway.instants, writtenAs(INSTANT));
  for (const [name, unknown] of Object.entries(leeway.unknown ?? {})) {
    retellAll(name, (value) => pick([value, unknown], turn));
  }
  retellAll(leeway.ifAny, (value, turn) =>
    isNothing(value) ? pick(waysToLack(value), turn) : value,
  );
  retellAll(leeway.spare, (value, turn) => pick([value, ...waysToLack(value)], turn));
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
