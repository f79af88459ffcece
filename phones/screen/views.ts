import type { Platform } from '../native/nativeModules.ts';

/** As the app hands them over: styles stand beside all else. */
export type Props = Record<string, unknown> & {
  fontFamily?: string;
  fontSize?: number;
  fontWeight?: string;
  letterSpacing?: number;
  lineHeight?: number;
  borderStyle?: string;
  fontStyle?: string;
  textDecorationLine?: string;
  accessibilityState?: Record<string, unknown> | null;
};

/** React's own record of a view, to which events go, and of the components that it is drawn by. */
export type Owner = {
  memoizedProps?: Record<string, unknown>;
  return?: Owner;
  child?: Owner;
  sibling?: Owner;
  stateNode?: { current?: Owner };
};

/** What the app draws: one of the native views that a phone would show. */
export type View = {
  tag: number;
  type: string;
  props: Props;
  owner: Owner;
  children: View[];
};

/** Drawn above all pages, whatever they are drawn in. */
export const isWindow = ({ type }: View) => /ModalHostView|FullWindowOverlay/.test(type);

/** What iPhones present by themselves, above all that the app draws: also above the lock. */
const isSystemSheet = ({ type, props }: View) =>
  /^RNS(Modal)?Screen$/.test(type) &&
  !['push', undefined].includes(props.stackPresentation as string);

/** Without pages below the top one, and whatever can't be seen. */
export const shownIn = ({ type, children }: View): View[] =>
  drawnIn(type === 'RNSScreenStack' ? children.slice(-1) : children);

const drawnIn = (views: View[]): View[] =>
  views.filter(
    ({ type, props: { display, activityState, opacity, visible, isOpenMenu } }) =>
      display !== 'none' &&
      activityState !== 0 &&
      opacity !== 0 &&
      // Reanimated is missing: what it fades is away.
      !(opacity instanceof Promise) &&
      visible !== false &&
      isOpenMenu !== false &&
      // It comes with the keyboard.
      type !== 'RCTInputAccessoryView',
  );

/** What a person can reach: the window in front, the open menu, or the app without them. */
export function inFront(roots: View[], platform: Platform): View[] {
  const isOutside = (view: View) =>
    view.children.length > 0 && (isWindow(view) || (platform === 'ios' && isSystemSheet(view)));
  // They stay when another page covers the one that they belong to.
  const withAllDrawn = (view: View): View[] => [
    view,
    ...drawnIn(view.children).flatMap(withAllDrawn),
  ];
  const windows = roots.flatMap(withAllDrawn).filter(isOutside);
  const menu = roots
    .flatMap(withAllWithin)
    .findLast(({ props, children }) => props.isOpenMenu && children.length > 0);
  const front = windows.findLast(isWindow) ?? windows.at(-1) ?? menu;
  return front ? [front] : roots;
}

/** From the back to the front. */
export const withAllWithin = (view: View): View[] => [
  view,
  ...shownIn(view).flatMap(withAllWithin),
];

export const isText = ({ type }: View) => /^RCT(Selectable)?(Text|Paragraph)$/.test(type);

export const textOf = (view: View): string =>
  view.type === 'RCTRawText' ? String(view.props.text) : view.children.map(textOf).join('');
