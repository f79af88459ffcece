/** What the app draws: the tree of views that a phone would show, without any pixels. */
export type View = {
  tag: number;
  type: string;
  props: Record<string, unknown>;
  /** React's own record of the view, to which events go. */
  owner: { memoizedProps?: Record<string, unknown> };
  children: View[];
};

type Handler = (owner: View['owner'], event: string, details: object) => void;

const [WIDTH, HEIGHT, ROW_HEIGHT] = [390, 844, 60];
const FRAME = { x: 0, y: 0, width: WIDTH, height: HEIGHT };
const INSETS = { top: 24, left: 0, right: 0, bottom: 16 };
const TALL = new Set(['RCTScrollView', 'RCTView', 'RNCSafeAreaProvider']);

export type Screen = ReturnType<typeof createScreen>;

export function createScreen() {
  const roots = new Map<number, View[]>();
  const measured = new Set<number>();
  let handle: Handler = () => {};

  const send = (view: View, event: string, details: object = {}) =>
    handle(view.owner, event, details);

  /** The app lays its pages out only once it is told how large they are. */
  function measure(view: View) {
    for (const child of view.children) measure(child);
    if (measured.has(view.tag)) return;
    measured.add(view.tag);
    const height = TALL.has(view.type) ? HEIGHT : ROW_HEIGHT;
    setTimeout(() => {
      if (view.props.onLayout) send(view, 'topLayout', { layout: { ...FRAME, height } });
      if (view.type === 'RNCSafeAreaProvider') {
        send(view, 'topInsetsChange', { insets: INSETS, frame: FRAME });
      }
    });
  }

  return {
    send,
    /** From the back to the front, without pages that lie under another. */
    views: () => [...roots.values()].flatMap((views) => views.flatMap(visibleWithin)),
    /** What React Native calls to draw. */
    manager: {
      createNode: (
        tag: number,
        type: string,
        _root: number,
        props: View['props'] | null,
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
      completeRoot(root: number, views: View[]) {
        roots.set(root, views);
        for (const view of views) measure(view);
      },
      registerEventHandler(handler: Handler) {
        handle = handler;
      },
      measure: (_: View, tell: (...numbers: number[]) => void) =>
        tell(0, 0, WIDTH, ROW_HEIGHT, 0, 0),
      measureInWindow: (_: View, tell: (...numbers: number[]) => void) =>
        tell(0, 0, WIDTH, ROW_HEIGHT),
      measureLayout: (_: View, _of: View, _fail: () => void, tell: (...n: number[]) => void) =>
        tell(0, 0, WIDTH, ROW_HEIGHT),
      getBoundingClientRect: () => [0, 0, WIDTH, ROW_HEIGHT],
      dispatchCommand() {},
      setNativeProps() {},
      sendAccessibilityEvent() {},
      setIsJSResponder() {},
      configureNextLayoutAnimation() {},
      findShadowNodeByTag_DEPRECATED() {},
      unstable_getCurrentEventPriority: () => 16,
      unstable_DefaultEventPriority: 16,
      unstable_DiscreteEventPriority: 1,
      unstable_ContinuousEventPriority: 4,
      unstable_IdleEventPriority: 32,
    },
  };
}

function visibleWithin(view: View): View[] {
  if (view.props.display === 'none' || view.props.activityState === 0) return [];
  const children = view.type === 'RNSScreenStack' ? view.children.slice(-1) : view.children;
  return [view, ...children.flatMap(visibleWithin)];
}

export function textOf(view: View): string {
  return view.type === 'RCTRawText' ? String(view.props.text) : view.children.map(textOf).join('');
}
