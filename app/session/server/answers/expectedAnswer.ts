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
    default:
      return 'nullOr' in expected
        ? answer === null || hasFields(answer, expected.nullOr)
        : hasFields(answer, expected);
  }
}

const hasFields = (answer: unknown, names: Fields) =>
  isRecord(answer) && names.every((name) => (answer[name] ?? null) !== null);

function isRecord(answer: unknown): answer is Record<string, unknown> {
  return typeof answer === 'object' && answer !== null && !Array.isArray(answer);
}
