/** What an answer must be to count as one: a record that has these fields, or any of the others. */
export type ExpectedAnswer = readonly string[] | 'record' | 'list' | 'boolean';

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
      return isRecord(answer) && expected.every((name) => (answer[name] ?? null) !== null);
  }
}

function isRecord(answer: unknown): answer is Record<string, unknown> {
  return typeof answer === 'object' && answer !== null && !Array.isArray(answer);
}
