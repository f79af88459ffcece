const LEVELS_SHOWN = 2;

/**
 * Says what kind of thing was thrown without repeating what is in it: an answer or a form that ends
 * up here can hold patient data. Only a `status` is shown as it is.
 */
export function describeWithoutValues(value: unknown): string {
  const outline = outlineOf(value, LEVELS_SHOWN);
  return JSON.stringify(outline, null, 2).replaceAll('"', '');
}

function outlineOf(value: unknown, levels: number): unknown {
  if (value === null) return 'null';
  if (Array.isArray(value)) return `list of ${value.length}`;
  if (typeof value !== 'object' || levels === 0) return typeof value;
  return Object.fromEntries(
    Object.entries(value).map(([key, field]) => [
      key,
      key === 'status' && typeof field === 'number' ? field : outlineOf(field, levels - 1),
    ]),
  );
}
