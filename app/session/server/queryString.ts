export type QueryParams = Record<string, unknown>;

/** Values that are missing are left out; each value of a list gets the name of the list. */
export function toQueryString(params: QueryParams): string {
  const query = new URLSearchParams();
  for (const [name, value] of Object.entries(params)) {
    for (const single of Array.isArray(value) ? value : [value]) {
      if (single !== undefined && single !== null) query.append(name, String(single));
    }
  }
  return query.toString();
}
