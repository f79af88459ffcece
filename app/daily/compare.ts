export type Comparable = string | number | null | undefined;

/** For the order of rows: by character code, and what is missing comes last. */
export function compare(one: Comparable, other: Comparable): number {
  const [a, b] = [one ?? undefined, other ?? undefined];
  if (a === b) return 0;
  if (a === undefined) return 1;
  if (b === undefined) return -1;
  return a < b ? -1 : 1;
}
