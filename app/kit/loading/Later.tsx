import { type ReactNode, useDeferredValue } from 'react';
import { View } from 'react-native';

/**
 * What nobody opens a page for. What they do open it for is drawn first, also once its answer comes, and this right
 * after. `height` keeps its room, so that nothing moves then.
 */
export function Later({ height, children }: { height?: number; children: ReactNode }) {
  const isTime = useDeferredValue(true, false);
  if (isTime) return children;
  return height === undefined ? null : <View style={{ height }} />;
}
