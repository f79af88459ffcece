import { useCallback, useSyncExternalStore } from 'react';
import { type LayoutChangeEvent, View, type ViewProps } from 'react-native';

type WidthListener = (width: number) => void;

/** Keeps one column of many rows in line: it is as wide as its widest cell so far. */
export class ColumnHelper {
  currentWidth: number;
  private readonly listeners = new Set<WidthListener>();

  constructor({ initialWidth = 0 }: { initialWidth?: number } = {}) {
    this.currentWidth = initialWidth;
  }

  onWidthChange(listener: WidthListener): { remove: () => void } {
    this.listeners.add(listener);
    return { remove: () => this.listeners.delete(listener) };
  }

  readonly onColumnLayout = ({ nativeEvent }: LayoutChangeEvent): void => {
    const { width } = nativeEvent.layout;
    if (width <= this.currentWidth) return;
    this.currentWidth = width;
    for (const listener of this.listeners) listener(width);
  };
}

type ColumnProps = ViewProps & { columnHelper: ColumnHelper };

/** One cell of the column. */
export function Column({ columnHelper, style, ...props }: ColumnProps) {
  const width = useSyncExternalStore(
    useCallback((listener) => columnHelper.onWidthChange(listener).remove, [columnHelper]),
    () => columnHelper.currentWidth,
  );
  return (
    <View {...props} onLayout={columnHelper.onColumnLayout} style={[style, { minWidth: width }]} />
  );
}
