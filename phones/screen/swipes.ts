import type { View } from './views.ts';

/** Where a swipe from an iPhone's edge closes the page in front, or all that it belongs to. */
export const findSwipes = (views: View[]) =>
  views
    .filter(({ type, children }) => type === 'RNSScreenStack' && children.length > 1)
    .filter(({ children }) => children.at(-1)?.props.gestureEnabled !== false);
