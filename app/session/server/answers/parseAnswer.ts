// Members of records have their null behind a colon.
const NULL_IN_LIST = /[[,]\s*null\b/;

/** A null in a list stands for a record that the service couldn't make: nobody can show or open it. */
export function parseAnswer(text: string): unknown {
  const answer: unknown = JSON.parse(text);
  return NULL_IN_LIST.test(text) ? withoutMissing(answer) : answer;
}

function withoutMissing(value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return value.filter((item) => item !== null).map(withoutMissing);
  return Object.fromEntries(
    Object.entries(value).map(([name, member]) => [name, withoutMissing(member)]),
  );
}
