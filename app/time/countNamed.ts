import { countGaps, type WithGaps } from 'app/foundation/records';

/**
 * What lacks nothing but its name can still be meant, and sent by its key: where it's the only one, nobody could clock in
 * otherwise.
 */
export function countNamed<Item>(
  list: readonly (Item | null)[] | null | undefined,
  key: keyof Item,
  name: keyof Item,
  unnamed: string,
): WithGaps<Item> {
  const { items, missing } = countGaps(list, (item) => item[key]);
  return {
    items: items.map((item) => (item[name] ? item : { ...item, [name]: unnamed })),
    missing,
  };
}
