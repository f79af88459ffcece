import { type CSSProperties, type ReactNode, type RefObject, useLayoutEffect } from 'react';
import type { LayoutChangeEvent } from 'react-native';

interface RowViewProps {
  ref?: RefObject<HTMLDivElement | null>;
  style?: CSSProperties;
  onLayout?: (event: LayoutChangeEvent) => void;
  children?: ReactNode;
}

/**
 * Moves dozens of times while a list scrolls. A `View` costs the browser several times as much, and makes it lay the
 * page out once more for each row that it measures.
 */
export function RowView({ ref, style, onLayout, children }: RowViewProps) {
  useLayoutEffect(() => {
    if (ref?.current && onLayout) listeners.set(ref.current, onLayout);
  });
  useLayoutEffect(
    function tellSize() {
      const row = ref?.current;
      if (!row) return undefined;
      sizes ??= new ResizeObserver(tellSizes);
      sizes.observe(row);
      return () => sizes?.unobserve(row);
    },
    [ref],
  );
  return (
    <div ref={ref} style={{ ...AS_VIEW, ...style }}>
      {children}
    </div>
  );
}

const AS_VIEW: CSSProperties = {
  contain: 'layout style',
  zIndex: 0,
  display: 'flex',
  boxSizing: 'border-box',
};

let sizes: ResizeObserver | undefined;
const listeners = new WeakMap<Element, NonNullable<RowViewProps['onLayout']>>();

function tellSizes(rows: ResizeObserverEntry[]) {
  for (const { target, borderBoxSize } of rows) {
    const { inlineSize: width = 0, blockSize: height = 0 } = borderBoxSize[0] ?? {};
    const nativeEvent = { layout: { x: 0, y: 0, width, height } };
    listeners.get(target)?.({ nativeEvent } as LayoutChangeEvent);
  }
}
