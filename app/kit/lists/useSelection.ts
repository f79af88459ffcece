import { useCallback, useMemo, useState } from 'react';

const NONE: ReadonlySet<string> = new Set();

/**
 * The items picked from a list, known by their keys: after a reload the same ones are picked, as they
 * are by then, and those that are gone are not. Each editing begins with none.
 */
export function useSelection<Item>(
  items: readonly Item[] | null | undefined,
  keyOf: (item: Item, index: number) => string,
  isEditing: boolean,
) {
  const [keys, setKeys] = useState(NONE);
  const [wasEditing, setWasEditing] = useState(isEditing);
  const itemsByKey = useMemo(
    () => new Map(items?.map((item, index) => [keyOf(item, index), item])),
    [items, keyOf],
  );

  const remaining = [...keys].filter((key) => itemsByKey.has(key));
  if (wasEditing !== isEditing) {
    setWasEditing(isEditing);
    setKeys(NONE);
  } else if (items && remaining.length < keys.size) {
    // Without items the list is still being loaded: nothing is gone yet.
    setKeys(new Set(remaining));
  }

  const select = useCallback((key: string, isSelected: boolean) => {
    setKeys((known) => {
      const others = [...known].filter((other) => other !== key);
      return new Set(isSelected ? [...others, key] : others);
    });
  }, []);

  return {
    selectedKeys: keys,
    select,
    /** Gives the items in the order in which they were picked, and leaves none. */
    take(): Item[] {
      setKeys(NONE);
      return remaining.map((key) => itemsByKey.get(key) as Item);
    },
  };
}
