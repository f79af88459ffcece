import type { Modules, Platform } from '../native/nativeModules.ts';
import { type Box, createLayout, type Size } from './layout.ts';
import { asMenu, isMoved } from './menu.ts';
import { inFront, isWindow, type View, withAllWithin } from './views.ts';

type Point = { x: number; y: number };
type Tell = (...numbers: number[]) => void;
type Handler = (owner: View['owner'], event: string, details: object) => void;
type Props = View['props'];
export type Look = {
  size: Size;
  /** What the phone's own bars take away at each side. */
  insets: { top: number; right: number; bottom: number; left: number };
};
export type Screen = ReturnType<typeof createScreen>;

const NOWHERE = { x: 0, y: 0 };
const PIXELS = 3;

/** What React Native draws on: it lays all views out as phones do, and tells the app so. */
export function createScreen(platform: Platform, { size, insets }: Look) {
  const layOut = createLayout(platform, size);
  const roots = new Map<number, View[]>();
  const scrolled = new Map<number, Point>();
  const told = new Map<number, string>();
  const parents = new Map<number, View>();
  const openWindows = new Set<number>();
  const focused: View[] = [];
  let boxes: Map<number, Box> | undefined;
  let handle: Handler = () => {};

  const allRoots = () => [...roots.values()].flat();
  const send = (view: View, event: string, details: object = {}) =>
    handle(view.owner, event, details);

  const boxOf = ({ tag }: View): Box => {
    boxes ??= layOut(allRoots());
    return boxes.get(tag) ?? { ...NOWHERE, width: 0, height: 0 };
  };

  const offsetOf = ({ tag, type, props }: View): Point =>
    (type.includes('ScrollView') && (scrolled.get(tag) ?? (props.contentOffset as Point))) ||
    NOWHERE;

  function inWindow(view: View, offsetIn = offsetOf): Box {
    const { x, y, ...box } = boxOf(view);
    const parent = parents.get(view.tag);
    if (isWindow(view) || !parent) return { ...box, x, y };
    const [outer, offset] = [inWindow(parent, offsetIn), offsetIn(parent)];
    return { ...box, x: outer.x + x - offset.x, y: outer.y + y - offset.y };
  }

  /** As if nothing were scrolled. */
  const inContent = (view: View) => inWindow(view, () => NOWHERE);

  let menu: number | undefined;

  function settle(view: View) {
    if (isMoved(view)) menu = view.tag;
    if (view.tag === menu) view.props = asMenu(view);
    for (const child of view.children) {
      parents.set(child.tag, view);
      settle(child);
    }
    // An iPhone tells when a window is gone, and only then it leaves the tree.
    if (!/ModalHostView$/.test(view.type)) return;
    if (view.props.visible !== false) openWindows.add(view.tag);
    else if (openWindows.delete(view.tag)) setTimeout(() => send(view, 'topDismiss'));
  }

  function tellLayout(view: View) {
    for (const child of view.children) tellLayout(child);
    const { x, y, width, height, words } = boxOf(view);
    const layout = { x, y, width, height };
    const news = JSON.stringify([layout, words?.lines.length]);
    if (told.get(view.tag) === news) return;
    told.set(view.tag, news);
    if (view.props.onLayout) send(view, 'topLayout', { layout });
    if (view.props.onTextLayout) {
      const lines = words?.lines.map(({ runs }) => ({
        text: runs.map(({ text }) => text).join(''),
      }));
      send(view, 'topTextLayout', { lines });
    }
    if (view.type === 'RNCSafeAreaProvider') {
      send(view, 'topInsetsChange', { insets, frame: { ...NOWHERE, ...size } });
    }
  }

  function scrollTo(view: View, wanted: Point) {
    const content = view.children.at(-1);
    if (!content) return;
    const [own, all] = [boxOf(view), boxOf(content)];
    const contentOffset = {
      x: Math.max(0, Math.min(wanted.x, all.width - own.width)),
      y: Math.max(0, Math.min(wanted.y, all.height - own.height)),
    };
    scrolled.set(view.tag, contentOffset);
    const sizes = { contentSize: all, layoutMeasurement: own };
    setTimeout(() => send(view, 'topScroll', { contentOffset, ...sizes, zoomScale: 1 }));
  }

  const measures = {
    measure(view: View, answer: Tell) {
      const { x, y, width, height } = inWindow(view);
      answer(boxOf(view).x, boxOf(view).y, width, height, x, y);
    },
    measureInWindow(view: View, answer: Tell) {
      const { x, y, width, height } = inWindow(view);
      answer(x, y, width, height);
    },
    measureLayout(view: View, of: View, _fail: () => void, answer: Tell) {
      const [own, other] = [inContent(view), inContent(of)];
      answer(own.x - other.x, own.y - other.y, own.width, own.height);
    },
    getBoundingClientRect(view: View) {
      const { x, y, width, height } = inWindow(view);
      return [x, y, width, height];
    },
  };

  return {
    ...{ send, size, boxOf, inWindow, offsetOf, scrollTo },
    roots: allRoots,
    /** What a person can reach, from the back to the front. */
    views: () => inFront(allRoots(), platform).flatMap(withAllWithin),
    /** To which the app has moved the screen reader. */
    focused,
    /** As the rules of browsers would have it. */
    boxesAsCss: () => layOut(allRoots(), { asCss: true }),
    modules: {
      NativeDOMCxx: measures,
      DeviceInfo: { getConstants: () => ({ Dimensions: dimensionsOf(size), isEdgeToEdge: true }) },
    } satisfies Modules,
    /** What React Native calls to draw. */
    manager: {
      ...TREE,
      ...measures,
      registerEventHandler(handler: Handler) {
        handle = handler;
      },
      completeRoot(root: number, views: View[]) {
        roots.set(root, views);
        views.forEach(settle);
        boxes = undefined;
        setTimeout(() => roots.get(root)?.forEach(tellLayout));
      },
      dispatchCommand(view: View, command: string, [x = 0, y = 0]: number[] = []) {
        if (command === 'scrollTo') scrollTo(view, { x, y });
        if (command === 'scrollToEnd') scrollTo(view, { x: 0, y: Number.MAX_SAFE_INTEGER });
      },
      sendAccessibilityEvent(view: View, event: string) {
        if (event === 'focus') focused.push(view);
      },
    },
  };
}

function dimensionsOf(size: Size) {
  const window = { ...size, scale: PIXELS, fontScale: 1, densityDpi: 160 * PIXELS };
  const pixels = { ...window, width: size.width * PIXELS, height: size.height * PIXELS };
  return {
    ...{ window, screen: window },
    ...{ windowPhysicalPixels: pixels, screenPhysicalPixels: pixels },
  };
}

/** Each change of the app makes new views, and leaves those that were drawn as they are. */
const TREE = {
  createNode: (
    tag: number,
    type: string,
    _root: number,
    props: Props | null,
    owner: View['owner'],
  ): View => ({ tag, type, props: props ?? {}, owner, children: [] }),
  cloneNode: (view: View) => ({ ...view, children: [...view.children] }),
  cloneNodeWithNewChildren: (view: View, children: View[] = []) => ({ ...view, children }),
  cloneNodeWithNewProps: (view: View, props: object) => ({
    ...view,
    props: { ...view.props, ...props },
    children: [...view.children],
  }),
  cloneNodeWithNewChildrenAndProps(view: View, first: View[] | object, second?: object) {
    const [children, props] = Array.isArray(first) ? [first, second] : [[], first];
    return { ...view, props: { ...view.props, ...props }, children };
  },
  appendChild: (parent: View, child: View) => void parent.children.push(child),
  createChildSet: () => [],
  appendChildToSet: (set: View[], child: View) => void set.push(child),
  setNativeProps() {},
  setIsJSResponder() {},
  configureNextLayoutAnimation() {},
  findShadowNodeByTag_DEPRECATED() {},
  unstable_getCurrentEventPriority: () => 16,
  unstable_DefaultEventPriority: 16,
  unstable_DiscreteEventPriority: 1,
  unstable_ContinuousEventPriority: 4,
  unstable_IdleEventPriority: 32,
};
