import type { FlashListProps } from '@shopify/flash-list';
import { type ComponentProps, useInsertionEffect, useRef, useState } from 'react';
import { RecordShown } from '../taps/Pressable';
import { RowGuard } from './RowGuard';
import { RowView } from './RowView';

type RowFrameProps = ComponentProps<typeof RowView> & { index: number };

/**
 * For `CellRendererComponent`. A row tells its size a moment
 * after it is drawn. If a search has taken it away by then, the list must not hear of it: it would fail.
 */
export function useRowFrame<Item>(list: Pick<FlashListProps<Item>, 'data' | 'keyExtractor'>) {
  const getList = useLatest(list);
  const [RowFrame] = useState(
    () =>
      function RowFrame({ index, onLayout, children, ...props }: RowFrameProps) {
        const getIndex = useLatest(index);
        const [getKey] = useState(() => () => keyAt(getIndex(), getList()));
        // The list hands over the same row until there is another, and what parts it from the next.
        const row = Array.isArray(children) ? children[0] : children;
        return (
          <RowView
            {...props}
            onLayout={(event) => {
              if (index < (getList().data?.length ?? 0)) onLayout?.(event);
            }}
          >
            <RowGuard of={row}>
              <RecordShown value={getKey}>{children}</RecordShown>
            </RowGuard>
          </RowView>
        );
      },
  );
  return RowFrame;
}

function keyAt<Item>(
  index: number,
  { data, keyExtractor }: Pick<FlashListProps<Item>, 'data' | 'keyExtractor'>,
) {
  const item = data?.[index];
  return item !== undefined && keyExtractor ? keyExtractor(item, index) : item;
}

function useLatest<Value>(value: Value): () => Value {
  const latest = useRef(value);
  useInsertionEffect(() => {
    latest.current = value;
  });
  const [getLatest] = useState(() => () => latest.current);
  return getLatest;
}
