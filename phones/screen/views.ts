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
  type === 'RNSScreen' && !['push', undefined].includes(props.stackPresentation as string);

/** Without pages below the top one, and whatever can't be seen. */
export const shownIn = ({ type, children }: View): View[] =>
  (type === 'RNSScreenStack' ? children.slice(-1) : children).filter(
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
    view.children.length > 0 &&
    (isWindow(view) || view.props.isOpenMenu || (platform === 'ios' && isSystemSheet(view)));
  const windows = roots.flatMap(withAllWithin).filter(isOutside);
  const front = windows.findLast(isWindow) ?? windows.at(-1);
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
