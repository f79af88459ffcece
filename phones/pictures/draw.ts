import { pathToFileURL } from 'node:url';
import type { Box } from '../screen/layout.ts';
import type { Screen } from '../screen/screen.ts';
import type { Run } from '../screen/texts.ts';
import { isWindow, type Props, shownIn, type View } from '../screen/views.ts';

const SIDES = ['Top', 'Right', 'Bottom', 'Left'] as const;
const CORNERS = ['TopLeft', 'TopRight', 'BottomRight', 'BottomLeft'] as const;

/** The phone shows them only while somebody pulls, or types. */
const HIDDEN = new Set(['PullToRefreshView', 'RCTRefreshControl', 'RCTInputAccessoryView']);

/** Stand-ins for what the phone draws by itself. */
const NATIVE_LOOKS: [RegExp, Look][] = [
  [/ActivityIndicator|ProgressBar/, { border: '3px dotted #777', 'border-radius': '50%' }],
  [/Switch$/, { background: '#bbb', 'border-radius': '20px' }],
  [/Picker|WebView/, { background: 'repeating-linear-gradient(45deg, #eee 0 8px, #fff 8px 16px)' }],
];

/** The screen as a page of a browser that lays nothing out: everything stands where Yoga has put it. */
export function drawPage(screen: Screen): string {
  const fonts = new Map<string, string>();
  const windows: string[] = [];

  function draw(view: View): string {
    const { props, type } = view;
    if (HIDDEN.has(type)) return '';
    const box = screen.boxOf(view);
    const place = { ...placeOf(box), transform: transformOf(props.transform) };
    if (type.startsWith('RNSVGSvgView')) return drawSvg(view, place);
    const ownLook = NATIVE_LOOKS.find(([types]) => types.test(type))?.[1];
    if (ownLook) return div('box', { ...place, ...ownLook });

    const content = box.words ? drawWords(view, box) : shownIn(view).map(draw).join('');
    const isScrolling = type.includes('ScrollView');
    const { x, y } = screen.offsetOf(view);
    const look = {
      ...place,
      ...lookOf(props),
      isolation: standsAlone(view) && 'isolate',
      ...(isScrolling && { overflow: 'hidden' }),
    };
    const moved = isScrolling ? div('box', { left: px(-x), top: px(-y) }, content) : content;
    const html = div('box', look, moved + drawBorder(props));
    if (!isWindow(view)) return html;
    windows.push(html);
    return '';
  }

  function drawWords({ type, props }: View, { words, width, height }: Box): string {
    const side = (name: string) =>
      sideOf(props, 'padding', name) + sideOf(props, 'border', name, 'Width');
    const isField = type.includes('TextInput') && !props.multiline;
    const above = isField ? (height - (words?.height ?? 0)) / 2 : side('Top');
    const part = { center: 0.5, right: 1 }[String(props.textAlign)] ?? 0;
    const lines = words?.lines.map((line) => {
      const spare = width - side('Left') - side('Right') - line.width;
      const place = {
        left: px(side('Left') + spare * part),
        top: px(above + line.top),
        height: px(line.height),
        'line-height': px(line.height),
      };
      const last = line.runs.at(-1);
      // No phone underlines the space at which a line ends.
      const runs = line.runs.map((run) =>
        run === last ? { ...run, text: run.text.trimEnd() } : run,
      );
      return div('line', place, runs.map(drawRun).join(''));
    });
    return lines?.join('') ?? '';
  }

  function drawRun({ text, props, size, font }: Run): string {
    const family = fonts.get(font) ?? `font${fonts.size}`;
    fonts.set(font, family);
    const look = css({
      'font-family': family,
      'font-size': px(size),
      color: colorOf(props.color) ?? '#000',
      'letter-spacing': !!props.letterSpacing && px(props.letterSpacing),
      'text-decoration': props.textDecorationLine,
    });
    return `<span style="${look}">${asHtml(text)}</span>`;
  }

  const content = screen.roots().map(draw).join('') + windows.join('');
  const faces = Array.from(
    fonts,
    ([file, name]) => `@font-face { font-family: ${name}; src: url("${pathToFileURL(file)}") }`,
  );
  return `<!doctype html><meta charset="utf-8"><style>${faces.join('\n')}
    body { margin: 0; overflow: hidden; font-kerning: none; font-variant-ligatures: none }
    div, svg { position: absolute; box-sizing: border-box }
    .line { font-size: 0; white-space: pre }
    .border { inset: 0 }
  </style>${content}`;
}

type Look = Record<string, string | false | undefined>;

const px = (points: number) => `${Math.round(points * 100) / 100}px`;
const asHtml = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;');
const css = (look: Look) =>
  Object.entries(look)
    .flatMap(([name, value]) => (value ? `${name}:${value}` : []))
    .join(';');
const div = (kind: string, look: Look, content = '') =>
  `<div class="${kind}" style="${css(look)}">${content}</div>`;
const placeOf = ({ x, y, width, height }: Box): Look => ({
  ...{ left: px(x), top: px(y), width: px(width), height: px(height) },
});

/** What lies in front is decided within such a view, as in React Native's ViewShadowNode.cpp. */
function standsAlone({ type, props }: View): boolean {
  const isHeard = Object.keys(props).some((name) => /^on(?!Layout)/.test(name));
  return (
    type !== 'RCTView' ||
    isHeard ||
    props.collapsable === false ||
    props.pointerEvents === 'none' ||
    props.pointerEvents === 'box-only' ||
    Boolean(props.nativeID || props.accessible || props.elevation || props.removeClippedSubviews) ||
    (props.overflow ?? 'visible') !== 'visible'
  );
}

function lookOf(props: Props): Look {
  return {
    background: colorOf(props.backgroundColor),
    opacity: props.opacity?.toString(),
    overflow: props.overflow === 'hidden' && 'hidden',
    'z-index': props.zIndex?.toString(),
    'border-radius': radiusOf(props),
    'box-shadow': Boolean(props.boxShadow || props.elevation) && '0 1px 6px #0004',
  };
}

function drawBorder(props: Props): string {
  const widths = SIDES.map((side) => sideOf(props, 'border', side, 'Width'));
  if (!widths.some(Boolean)) return '';
  const colors = SIDES.map((side) => colorOf(props[`border${side}Color`] ?? props.borderColor));
  return div('border', {
    'border-style': props.borderStyle ?? 'solid',
    'border-width': widths.map(px).join(' '),
    'border-color': colors.map((color) => color ?? '#000').join(' '),
    'border-radius': radiusOf(props),
  });
}

const SHAPES: Record<string, string> = {
  ...{ RNSVGGroup: 'g', RNSVGCircle: 'circle', RNSVGRect: 'rect', RNSVGPath: 'path' },
};

function drawSvg({ props, children }: View, place: Look): string {
  const { minX = 0, minY = 0, vbWidth, vbHeight } = props;
  const shape = ({ type, props, children }: View): string => {
    const plain = ['d', 'x', 'y', 'width', 'height', 'cx', 'cy', 'r', 'rx'].map((name) => [
      name,
      props[name],
    ]);
    const paints = ['fill', 'stroke'].map((name) => {
      const paint = props[name] as Props | undefined;
      const isNone = paint == null && (props.propList as string[] | undefined)?.includes(name);
      return [name, isNone ? 'none' : colorOf(paint?.payload ?? paint)];
    });
    const rule = ['fill-rule', props.fillRule === 0 ? 'evenodd' : undefined];
    const all = [...plain, ...paints, rule, ['stroke-width', props.strokeWidth]];
    const own = all.flatMap(([name, value]) => (value == null ? [] : `${name}="${value}"`));
    const tag = SHAPES[type];
    if (!tag) return '';
    return `<${tag} ${own.join(' ')}>${children.map(shape).join('')}</${tag}>`;
  };
  const viewBox = vbWidth ? `viewBox="${minX} ${minY} ${vbWidth} ${vbHeight}"` : '';
  return `<svg style="${css(place)}" ${viewBox}>${children.map(shape).join('')}</svg>`;
}

function sideOf(props: Props, kind: string, side: string, end = ''): number {
  const axis = side === 'Left' || side === 'Right' ? 'Horizontal' : 'Vertical';
  const names = [`${kind}${side}${end}`, `${kind}${axis}${end}`, `${kind}${end}`];
  return Number(props[names.find((name) => props[name] != null) ?? '']) || 0;
}

function radiusOf(props: Props): string | undefined {
  const radii = CORNERS.map((corner) =>
    Number(props[`border${corner}Radius`] ?? props.borderRadius ?? 0),
  );
  return radii.some(Boolean) ? radii.map(px).join(' ') : undefined;
}

/** React Native may hand colours over as numbers. */
function colorOf(color: unknown): string | undefined {
  if (typeof color !== 'number') return typeof color === 'string' ? color : undefined;
  const [alpha = 0, ...rgb] = [24, 16, 8, 0].map((bits) => (color >>> bits) & 255);
  return `rgba(${rgb.join()},${alpha / 255})`;
}

function transformOf(transform: unknown): string | undefined {
  if (!Array.isArray(transform)) return undefined;
  return transform
    .flatMap((step: object) => Object.entries(step))
    .map(([name, value]) => `${name}(${name.startsWith('translate') ? px(value) : value})`)
    .join(' ');
}
