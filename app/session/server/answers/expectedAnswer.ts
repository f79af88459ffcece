import type { ExpectedAnswer, Fields } from 'app/foundation/endpointOptions';

/** A proxy answers with pages of its own, and a failing service with `{}` or `null`, all as "200 OK". */
export function isAsExpected(answer: unknown, expected: ExpectedAnswer | undefined): boolean {
  switch (expected) {
    case undefined:
      return true;
    case 'boolean':
      return typeof answer === 'boolean';
    case 'list':
      return Array.isArray(answer);
    case 'record':
      return isRecord(answer) && Object.keys(answer).length > 0;
  }
  if ('nullOr' in expected) return answer === null || isAsExpected(answer, expected.nullOr);
  if (!('lists' in expected)) return hasFields(answer, expected);
  const { record = [], lists } = expected;
  return (
    isAsExpected(answer, 'record') &&
    hasFields(answer, record) &&
    lists.every((name) => Array.isArray(listIn(answer, name)))
  );
}

/** With an empty list for each that the service left out, or sent as null. */
export function withItsLists(answer: unknown, expected: ExpectedAnswer | undefined): unknown {
  if (typeof expected !== 'object' || !isRecord(answer)) return answer;
  if ('nullOr' in expected) return withItsLists(answer, expected.nullOr);
  if (!('lists' in expected)) return answer;
  const lists = expected.lists.map((name) => [name, listIn(answer, name)]);
  return { ...answer, ...Object.fromEntries(lists) };
}

const listIn = (answer: unknown, name: string) => (answer as Record<string, unknown>)[name] ?? [];

const hasFields = (answer: unknown, names: Fields) =>
  isRecord(answer) && names.every((name) => (answer[name] ?? null) !== null);

function isRecord(answer: unknown): answer is Record<string, unknown> {
  return typeof answer === 'object' && answer !== null && !Array.isArray(answer);
}
