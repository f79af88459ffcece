export type QueryParams = Record<string, unknown>;

/** Values that are missing are left out; a list is one value, with commas. */
export function toQueryString(params: QueryParams): string {
  const query = new URLSearchParams();
  for (const [name, value] of Object.entries(params)) {
    if (value !== undefined && value !== null) query.append(name, String(value));
  }
  return query.toString();
}
