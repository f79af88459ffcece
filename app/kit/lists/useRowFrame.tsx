import { type ComponentProps, useInsertionEffect, useRef, useState } from 'react';
import { DamageGuard } from '../notices/DamageGuard';
import { RowView } from './RowView';
import { UnreadableRow } from './UnreadableRow';

type RowFrameProps = ComponentProps<typeof RowView> & { index: number };

const drawUnreadable = () => <UnreadableRow />;

/**
 * For `CellRendererComponent`. One row that can't be drawn leaves the others. A row tells its size a moment
 * after it is drawn. If a search has taken it away by then, the list must not hear of it: it would fail.
 */
export function useRowFrame(rowCount = 0) {
  const latestCount = useRef(rowCount);
  useInsertionEffect(() => {
    latestCount.current = rowCount;
  });
  const [RowFrame] = useState(
    () =>
      function RowFrame({ index, onLayout, children, ...props }: RowFrameProps) {
        // The list hands over the same row until there is another, and what parts it from the next.
        const row = Array.isArray(children) ? children[0] : children;
        return (
          <RowView
            {...props}
            onLayout={(event) => {
              if (index < latestCount.current) onLayout?.(event);
            }}
          >
            <DamageGuard instead={drawUnreadable} of={row}>
              {children}
            </DamageGuard>
          </RowView>
        );
      },
  );
  return RowFrame;
}
