import type { Platform } from '../native/nativeModules.ts';
import { inFront, isText, shownIn, textOf, type View } from '../screen/views.ts';

/** One place at which a screen reader stops, and what it says there. */
export type Stop = {
  words: string;
  role: string;
  states: string[];
  actions: string[];
  /** Said last, after a pause. */
  hint: string;
  view: View;
};

type Props = Record<string, unknown> & {
  accessibilityState?: Record<string, unknown> | null;
  accessibilityValue?: Record<string, unknown> | null;
  accessibilityActions?: { name: string; label?: string }[] | null;
};

/**
 * What VoiceOver or TalkBack finds, as React Native's own native code hands the views over. Where things lie isn't
 * known here: the order is that of the tree.
 */
export function stopsOf(roots: View[], platform: Platform): Stop[] {
  return inFront(roots, platform).flatMap((view) =>
    platform === 'ios' ? stopsOnIos(view) : stopsOnAndroid(view, false),
  );
}

export const describe = ({ words, role, states, actions, hint }: Stop) =>
  [`“${words}”`, role && `[${role}]`, ...states, ...actions.map((name) => `{${name}}`), hint]
    .filter(Boolean)
    .join(' ');

// --- iOS: RCTViewComponentView.mm and RCTParagraphComponentView.mm -----------------------------

function stopsOnIos(view: View): Stop[] {
  const props = propsOf(view);
  if (props.accessibilityElementsHidden) return [];
  if (isText(view))
    return props.accessible ? [toStop(view, wordsOnIos(view)), ...linksIn(view)] : [];
  // Nothing within a view that is one thing can be reached by itself.
  if (isControl(view) || props.accessible) return [toStop(view, wordsOnIos(view))];
  const children = childrenOf(view);
  // It hides its siblings, and nothing else.
  const modal = children.findLast((child) => propsOf(child).accessibilityViewIsModal);
  return (modal ? [modal] : children).flatMap(stopsOnIos);
}

function wordsOnIos(view: View): string {
  const { accessibilityLabel: label, accessibilityValue: value, ...props } = propsOf(view);
  const { placeholder, text, items, selectedIndex } = props;
  // Of a wheel iOS says only what it stands on.
  if (Array.isArray(items)) return String(items[Number(selectedIndex)]?.label ?? '');
  if (label) return value?.text ? `${label}, ${value.text}` : String(label);
  if (isText(view)) return textOf(view);
  if (isControl(view)) return String(text || placeholder || '');
  return childrenOf(view)
    .filter((child) => !propsOf(child).accessibilityElementsHidden)
    .map(wordsOnIos)
    .filter(Boolean)
    .join(', ');
}

// --- Android: ReactAccessibilityDelegate.kt and BaseViewManager.java ---------------------------

/** Of ARIA's roles it knows only these: `fromRole`. */
const ANDROID_ROLES = new Set([
  ...['alert', 'button', 'checkbox', 'combobox', 'grid', 'heading', 'img', 'link', 'list', 'menu'],
  ...[
    'menubar',
    'menuitem',
    'none',
    'progressbar',
    'radio',
    'radiogroup',
    'scrollbar',
    'searchbox',
  ],
  ...['slider', 'spinbutton', 'summary', 'switch', 'tab', 'tablist', 'timer', 'toolbar'],
]);

function stopsOnAndroid(view: View, isWithinStop: boolean): Stop[] {
  const { importantForAccessibility: importance } = propsOf(view);
  if (importance === 'no-hide-descendants') return [];
  const isFocusable = importance !== 'no' && isFocusableOnAndroid(view);
  const within = isText(view)
    ? linksIn(view)
    : childrenOf(view).flatMap((child) => stopsOnAndroid(child, isWithinStop || isFocusable));
  const words = ownWordsOnAndroid(view) || (isFocusable ? wordsWithin(view) : '');
  // TalkBack also stops at what has words and lies in nothing at which it stops.
  const isStop = isFocusable || (importance !== 'no' && words !== '' && !isWithinStop);
  return isStop && (words !== '' || within.length === 0)
    ? [toStop(view, words), ...within]
    : within;
}

const isFocusableOnAndroid = (view: View) =>
  isControl(view) || !!propsOf(view).accessible || (!isText(view) && !!propsOf(view).focusable);

/** For a view with a role or a state, even an empty one, React Native gathers the words within. */
function ownWordsOnAndroid(view: View): string {
  const props = propsOf(view);
  const { accessibilityState: state, accessibilityValue: value } = props;
  const described = [
    props.accessibilityLabel,
    state?.checked === 'mixed' && 'mixed',
    state?.busy === true && 'busy',
    value?.text,
  ].filter(Boolean);
  if (described.length) return described.join(', ');
  if (isText(view)) return textOf(view);
  if (isControl(view)) return String(props.text || props.placeholder || '');
  const hasRole = props.role ? ANDROID_ROLES.has(String(props.role)) : !!props.accessibilityRole;
  return hasRole || state || props.accessibilityActions ? wordsWithin(view) : '';
}

const wordsWithin = (view: View): string =>
  childrenOf(view)
    .filter(
      (child) =>
        propsOf(child).importantForAccessibility !== 'no-hide-descendants' &&
        !isFocusableOnAndroid(child),
    )
    .map((child) => ownWordsOnAndroid(child) || wordsWithin(child))
    .filter(Boolean)
    .join(', ');

// --- Both ---------------------------------------------------------------------------------------

const propsOf = (view: View) => view.props as Props;
const isControl = ({ type }: View) => /TextInput|Switch|Picker|Slider|WebView/.test(type);

const childrenOf = (view: View): View[] =>
  shownIn(view).filter(({ type }) => !/^RCT(Virtual|Raw)Text$/.test(type));

/** They come after the text that they stand in. */
const linksIn = (text: View): Stop[] =>
  text.children.flatMap((part) => [
    ...(part.props.accessibilityRole === 'link' ? [toStop(part, textOf(part))] : []),
    ...linksIn(part),
  ]);

function toStop(view: View, words: string): Stop {
  const { role, accessibilityRole, accessibilityState, accessibilityActions } = propsOf(view);
  const kind = isControl(view) ? view.type : '';
  return {
    words,
    role: String(role ?? accessibilityRole ?? kind),
    states: Object.entries(accessibilityState ?? {}).flatMap(([name, value]) =>
      value || (name === 'checked' && value === false)
        ? [value === true ? name : `${name}: ${value}`]
        : [],
    ),
    actions: (accessibilityActions ?? []).map(({ name, label }) => label ?? name),
    hint: String(view.props.accessibilityHint ?? ''),
    view,
  };
}
