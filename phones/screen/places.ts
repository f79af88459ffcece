import type { Box } from './layout.ts';
import type { Screen } from './screen.ts';
import { isText, isWindow, shownIn, textOf, type View } from './views.ts';

/** A text, or whatever has a name, as it stands on the screen. */
export type Item = Box & { name: string; isText: boolean };

const ICON = /^[\ue000-\uf8ff\u{f0000}-\u{fffff}]$/u;
const SIDES = ['x', 'y', 'width', 'height'] as const;

/** What a person sees, from the back to the front. */
export function itemsOn(screen: Screen): Item[] {
  const items: Item[] = [];
  function note(view: View, sight: Box) {
    const { props, type } = view;
    const box = screen.inWindow(view);
    const isWords = isText(view);
    const name = String((isWords ? textOf(view) : props.testID || props.accessibilityLabel) ?? '');
    const hasSize = box.width > 0 && box.height > 0;
    if (name && !ICON.test(name) && (!hasSize || overlap(box, sight))) {
      items.push({ ...box, name, isText: isWords });
    }
    if (isWords) return;
    const isCutting = type.includes('ScrollView') || props.overflow === 'hidden';
    const next = isWindow(view) ? box : isCutting ? common(box, sight) : sight;
    for (const child of shownIn(view)) note(child, next);
  }
  for (const view of screen.roots()) note(view, { x: 0, y: 0, ...screen.size });
  return items;
}

/** What can't be read to its end, or not at all. */
export function findCut(screen: Screen): string[] {
  return itemsOn(screen).flatMap((item) => {
    const { x, width, height, words, isText } = item;
    const found = [
      (width < 1 || height < 1) && 'has no size',
      isText && (x < -1 || x + width > screen.size.width + 1) && 'leaves the screen',
      words?.isCut && 'ends in dots',
      words && words.height > height + 1.5 && 'is cut below',
      words && words.width > width + 1 && 'is cut at the side',
    ];
    return found.flatMap((fault) => (fault ? [`${show(item)} ${fault}`] : []));
  });
}

/**
 * React Native keeps some faults of its layout so that no old app looks different. Whatever they move stands elsewhere
 * in a browser: mostly what is `absolute`, at so many percent of a parent that is as wide as its content.
 */
export function findMisplaced(screen: Screen): string[] {
  const asCss = screen.boxesAsCss();
  function look(view: View, within: string): string[] {
    const name = String(view.props.testID ?? view.props.accessibilityLabel ?? within);
    const own = screen.boxOf(view);
    // What is within a text has no place of its own.
    const other = asCss.get(view.tag) ?? own;
    if (!isWindow(view) && SIDES.some((side) => Math.abs(own[side] - other[side]) > 2)) {
      return [
        `In "${name}" something stands at ${numbers(own)}, by the rules of CSS at ${numbers(other)}`,
      ];
    }
    return shownIn(view).flatMap((child) => look(child, name));
  }
  return screen.roots().flatMap((view) => look(view, 'the app'));
}

const numbers = (box: Box) => `[${SIDES.map((side) => Math.round(box[side])).join(' ')}]`;
const show = (item: Item) => `"${item.name.replaceAll('\n', ' ').slice(0, 50)}" ${numbers(item)}`;

const overlap = (a: Box, b: Box) => {
  const { width, height } = common(a, b);
  return width > 1 && height > 1;
};

function common(a: Box, b: Box): Box {
  const [x, y] = [Math.max(a.x, b.x), Math.max(a.y, b.y)];
  const width = Math.min(a.x + a.width, b.x + b.width) - x;
  const height = Math.min(a.y + a.height, b.y + b.height) - y;
  return { x, y, width: Math.max(0, width), height: Math.max(0, height) };
}
