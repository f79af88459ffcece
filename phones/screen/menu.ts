import type { Owner, Props, View } from './views.ts';

/** Reanimated is missing, and moves nothing but the menu: that stands open or is away. */
export const isMoved = ({ props }: View) =>
  JSON.stringify(props.transform ?? '').includes('Promise');

export const asMenu = ({ props, owner }: View): Props => ({
  ...props,
  ...{ transform: [], display: 'flex' },
  get isOpenMenu() {
    return isOpen(currentRoot(owner)) ?? false;
  },
});

/** React keeps two records of each component. Only those below this one tell how things are now. */
function currentRoot(owner: Owner): Owner | undefined {
  let top = owner;
  while (top.return) top = top.return;
  return top.stateNode?.current;
}

function isOpen(part: Owner | null | undefined): boolean | undefined {
  if (!part) return undefined;
  if (part.memoizedProps?.renderDrawerContent) return Boolean(part.memoizedProps.open);
  return isOpen(part.child) ?? isOpen(part.sibling);
}
