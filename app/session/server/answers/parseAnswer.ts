import type { KeptGaps } from 'app/foundation/endpointOptions';

// Members of records have their null behind a colon.
const NULL_IN_LIST = /[[,]\s*null\b/;

/** A null in a list stands for a record that the service couldn't make: nobody can show or open it. */
export function parseAnswer(text: string, keepsGaps: KeptGaps): unknown {
  const answer: unknown = JSON.parse(text);
  return NULL_IN_LIST.test(text) ? withoutMissing(answer, Number(keepsGaps)) : answer;
}

function withoutMissing(value: unknown, levelsKept: number): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) {
    const items = levelsKept > 0 ? value : value.filter((item) => item !== null);
    return items.map((item) => withoutMissing(item, levelsKept - 1));
  }
  return Object.fromEntries(
    Object.entries(value).map(([name, member]) => [name, withoutMissing(member, levelsKept)]),
  );
}
