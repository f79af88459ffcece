import { type ComponentProps, useInsertionEffect, useRef, useState } from 'react';
import { RowView } from './RowView';

type RowFrameProps = ComponentProps<typeof RowView> & { index: number };

/**
 * For `CellRendererComponent`. A row tells its size a moment after it is drawn. If a search has taken it
 * away by then, the list must not hear of it: it would fail.
 */
export function useRowFrame(rowCount = 0) {
  const latestCount = useRef(rowCount);
  useInsertionEffect(() => {
    latestCount.current = rowCount;
  });
  const [RowFrame] = useState(
    () =>
      function RowFrame({ index, onLayout, ...props }: RowFrameProps) {
        return (
          <RowView
            {...props}
            onLayout={(event) => {
              if (index < latestCount.current) onLayout?.(event);
            }}
          />
        );
      },
  );
  return RowFrame;
}
