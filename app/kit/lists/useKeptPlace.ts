import type { FlashListProps, FlashListRef } from '@shopify/flash-list';
import { type RefObject, useCallback, useLayoutEffect, useState } from 'react';

/** Where a list was scrolled to. */
interface ListPlace<Mark> {
  /** Of the rows in view, from the top: by these they are found again. */
  marks: Mark[];
  /** In points: what of the first one lay above the list. */
  passed: number;
  isAtStart: boolean;
  isAtEnd: boolean;
}

export type KeptPlace<Mark> = RefObject<ListPlace<Mark> | undefined>;

interface Finding<Item, Mark> {
  markOf: (item: Item) => Mark;
  /** Below 0 for a row that is gone: the next one then stands in its place. */
  findIndex: (mark: Mark) => number;
  /** Whether the list had better begin as if it were new. */
  beginsAnew?: (place: ListPlace<Mark>) => boolean;
}

/**
 * For a list that is taken away while another page covers it: with `start` it goes on where it was. `place` belongs to
 * something that stays.
 */
export function useKeptPlace<Item, Mark>(
  list: RefObject<FlashListRef<Item> | null>,
  place: KeptPlace<Mark>,
  finding: Finding<Item, Mark>,
) {
  const { markOf, beginsAnew } = finding;
  const [from] = useState(() =>
    place.current && !beginsAnew?.(place.current) ? place.current : undefined,
  );
  // While the list begins, an answer may put other rows above it.
  const start = from && toStart(from, finding);
  const notePlace = useCallback(() => {
    const found = list.current && readPlace(list.current, markOf);
    if (found) place.current = found;
  }, [list, place, markOf]);
  useLayoutEffect(() => notePlace, [notePlace]);
  return { start, notePlace };
}

type Start = Pick<FlashListProps<unknown>, 'initialScrollIndex' | 'initialScrollIndexParams'>;

function toStart<Item, Mark>(
  place: ListPlace<Mark>,
  { findIndex }: Finding<Item, Mark>,
): Start | undefined {
  for (const mark of place.marks) {
    const index = findIndex(mark);
    if (index >= 0) {
      return { initialScrollIndex: index, initialScrollIndexParams: { viewOffset: place.passed } };
    }
  }
  return undefined;
}

/** Nothing for a list that has drawn nothing yet. */
function readPlace<Item, Mark>(
  list: FlashListRef<Item>,
  markOf: (item: Item) => Mark,
): ListPlace<Mark> | undefined {
  const { data } = list.props;
  if (!data?.length || !list.getLayout(0)) return undefined;
  const { startIndex, endIndex } = list.computeVisibleIndices();
  const top = list.getLayout(startIndex);
  if (!top) return undefined;
  const offset = list.getAbsoluteLastScrollOffset() - list.getFirstItemOffset();
  return {
    marks: data.slice(startIndex, endIndex + 1).map(markOf),
    passed: offset - top.y,
    isAtStart: offset <= 0,
    isAtEnd: endIndex === data.length - 1,
  };
}
