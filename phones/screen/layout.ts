import Yoga, {
  Align,
  Direction,
  Display,
  Edge,
  Errata,
  FlexDirection,
  Gutter,
  Justify,
  type MeasureFunction,
  MeasureMode,
  type Node,
  Overflow,
  PositionType,
  Wrap,
} from 'yoga-layout';
import type { Platform } from '../native/nativeModules.ts';
import { createTexts, type Words } from './texts.ts';
import { isText, isWindow, type Props, type View } from './views.ts';

export type Size = { width: number; height: number };
/** Where a view stands within its parent. */
export type Box = Size & { x: number; y: number; words?: Words };

const FIELDS = /TextInput/;
/** Views that the phone measures itself. */
const OWN_SIZES: Record<string, Size> = {
  AndroidSwitch: { width: 49, height: 28 },
  RCTSwitch: { width: 51, height: 31 },
};

const ALIGN: Record<string, Align> = {
  auto: Align.Auto,
  baseline: Align.Baseline,
  center: Align.Center,
  'flex-start': Align.FlexStart,
  'flex-end': Align.FlexEnd,
  stretch: Align.Stretch,
  'space-around': Align.SpaceAround,
  'space-between': Align.SpaceBetween,
  'space-evenly': Align.SpaceEvenly,
};
/** Props whose words are numbers to Yoga. */
const WORDS: Record<string, Record<string, number>> = {
  AlignContent: ALIGN,
  AlignItems: ALIGN,
  AlignSelf: ALIGN,
  JustifyContent: {
    center: Justify.Center,
    'flex-start': Justify.FlexStart,
    'flex-end': Justify.FlexEnd,
    'space-around': Justify.SpaceAround,
    'space-between': Justify.SpaceBetween,
    'space-evenly': Justify.SpaceEvenly,
  },
  FlexDirection: {
    column: FlexDirection.Column,
    row: FlexDirection.Row,
    'column-reverse': FlexDirection.ColumnReverse,
    'row-reverse': FlexDirection.RowReverse,
  },
  FlexWrap: { wrap: Wrap.Wrap },
  Display: { none: Display.None, contents: Display.Contents },
  Overflow: { hidden: Overflow.Hidden, scroll: Overflow.Scroll },
};
const PLAIN = [
  ...['Flex', 'FlexGrow', 'FlexShrink', 'FlexBasis', 'AspectRatio', 'Width', 'Height'],
  ...['MinWidth', 'MinHeight', 'MaxWidth', 'MaxHeight'],
];
const GAPS = { gap: Gutter.All, rowGap: Gutter.Row, columnGap: Gutter.Column };
const EDGES = {
  ...{ '': Edge.All, Horizontal: Edge.Horizontal, Vertical: Edge.Vertical },
  ...{ Left: Edge.Left, Right: Edge.Right, Top: Edge.Top, Bottom: Edge.Bottom },
  ...{ Start: Edge.Start, End: Edge.End },
};
const PLACES = {
  ...{ inset: Edge.All, left: Edge.Left, right: Edge.Right, top: Edge.Top, bottom: Edge.Bottom },
  ...{ start: Edge.Start, end: Edge.End },
};

/** As React Native sets Yoga up, on a screen with three pixels to a point. */
const config = Yoga.Config.create();
config.setPointScaleFactor(3);

export function createLayout(platform: Platform, size: Size) {
  const texts = createTexts(platform);

  function wordsOf(view: View): ((room: number) => Words) | undefined {
    const { props, type, children } = view;
    if (isText(view)) {
      const runs = texts.runsOf(children, props);
      const most = Number(props.numberOfLines ?? 0);
      return (room) =>
        texts.breakUp(runs, room, { most, isClipped: props.ellipsizeMode === 'clip' });
    }
    if (!FIELDS.test(type)) return undefined;
    const typed = props.text || props.defaultValue;
    const run = texts.runOf(String(typed || props.placeholder || ' '), {
      ...props,
      color: typed ? props.color : props.placeholderTextColor,
    });
    const isLong = props.multiline || type.includes('Multiline');
    return (room) => texts.breakUp([run], isLong ? room : Number.POSITIVE_INFINITY);
  }

  function build(view: View, boxes: Map<number, Box>, asCss: boolean, isOnBaseline = false) {
    const node = Yoga.Node.create(config);
    setStyle(node, view.props);
    if (platform === 'android' && FIELDS.test(view.type)) padField(node, view.props);
    if (isWindow(view)) {
      const place = { position: 'absolute', inset: 0, ...size };
      setStyle(node, place);
    }

    const words = wordsOf(view);
    const ownSize = OWN_SIZES[view.type];
    if (words && isOnBaseline) addBaseline(node, words, asCss);
    else if (words) node.setMeasureFunc(measuring(words));
    else if (ownSize) node.setMeasureFunc(() => ownSize);
    const isRow = isOnBaseline || view.props.alignItems === 'baseline';
    const children = words ? [] : view.children.map((child) => build(child, boxes, asCss, isRow));
    for (const [index, child] of children.entries()) node.insertChild(child.node, index);

    function read() {
      const { left: x, top: y, width, height } = node.getComputedLayout();
      const within = (size: number, ...edges: Edge[]) =>
        edges.reduce(
          (rest, edge) => rest - node.getComputedPadding(edge) - node.getComputedBorder(edge),
          size,
        );
      const room = within(width, Edge.Left, Edge.Right);
      const own = words && fit(words, room, within(height, Edge.Top, Edge.Bottom));
      boxes.set(view.tag, { x, y, width, height, words: own });
      for (const child of children) child.read();
    }
    return { node, read };
  }

  /** `asCss`: as a browser would, without the faults that React Native has kept so that no old app looks different. */
  return function layOut(views: View[], { asCss = false } = {}): Map<number, Box> {
    config.setErrata(asCss ? Errata.None : Errata.All);
    const boxes = new Map<number, Box>();
    const root = Yoga.Node.create(config);
    const built = views.map((view) => build(view, boxes, asCss));
    for (const [index, { node }] of built.entries()) root.insertChild(node, index);
    root.calculateLayout(size.width, size.height, Direction.LTR);
    for (const { read } of built) read();
    root.freeRecursive();
    return boxes;
  };
}

const ONE_PIXEL = 1 / 3;

/** The words as they were measured: rounding may have taken a pixel from their room since. */
function fit(words: (room: number) => Words, room: number, height: number): Words {
  const found = words(room);
  return found.height > height + ONE_PIXEL ? words(room + ONE_PIXEL) : found;
}

const toPixel = (points: number) => Math.ceil(points * 3 - 0.01) / 3;

function measuring(words: (room: number) => Words): MeasureFunction {
  return (room, mode, height, heightMode) => {
    const found = words(mode === MeasureMode.Undefined ? Number.POSITIVE_INFINITY : room);
    return {
      width: mode === MeasureMode.Exactly ? room : toPixel(found.width),
      height: heightMode === MeasureMode.Exactly ? height : toPixel(found.height),
    };
  };
}

/**
 * Yoga's package can't be told where a text has its baseline, but takes a child's place for it. For React Native that is
 * the baseline of the words alone, whatever padding the text has; for a browser it isn't.
 */
function addBaseline(node: Node, words: (room: number) => Words, asCss: boolean) {
  const sides = [Edge.Top, Edge.Vertical, Edge.All].map((edge) => node.getPadding(edge).value);
  const mark = Yoga.Node.create(config);
  mark.setIsReferenceBaseline(true);
  mark.setPosition(
    Edge.Top,
    words(Number.POSITIVE_INFINITY).baseline - (asCss ? 0 : (sides.find((side) => side > 0) ?? 0)),
  );
  const text = Yoga.Node.create(config);
  text.setMeasureFunc(measuring(words));
  node.insertChild(mark, 0);
  node.insertChild(text, 1);
}

/** Android's own theme does so where the app says nothing. */
function padField(node: Node, props: Props) {
  const isOpen = (...names: string[]) => names.every((name) => props[name] == null);
  if (isOpen('padding', 'paddingHorizontal', 'paddingLeft')) node.setPadding(Edge.Left, 4);
  if (isOpen('padding', 'paddingHorizontal', 'paddingRight')) node.setPadding(Edge.Right, 4);
  if (isOpen('padding', 'paddingVertical', 'paddingTop')) node.setPadding(Edge.Top, 10);
  if (isOpen('padding', 'paddingVertical', 'paddingBottom')) node.setPadding(Edge.Bottom, 10);
}

function setStyle(node: Node, props: Props) {
  const setters = node as unknown as Record<string, (...values: unknown[]) => void>;
  const set = (name: string, ...values: unknown[]) => {
    if (values.at(-1) != null) setters[`set${name}`]?.(...values);
  };
  for (const [name, words] of Object.entries(WORDS)) {
    set(name, words[String(props[lowerFirst(name)])]);
  }
  for (const name of PLAIN) set(name, props[lowerFirst(name)]);
  for (const [name, gutter] of Object.entries(GAPS)) set('Gap', gutter, props[name]);
  for (const [name, edge] of Object.entries(PLACES)) set('Position', edge, props[name]);
  for (const [name, edge] of Object.entries(EDGES)) {
    set('Margin', edge, props[`margin${name}`]);
    set('Padding', edge, props[`padding${name}`]);
    set('Border', edge, props[`border${name}Width`]);
  }
  if (props.position === 'absolute') node.setPositionType(PositionType.Absolute);
}

const lowerFirst = (name: string) => name.charAt(0).toLowerCase() + name.slice(1);
