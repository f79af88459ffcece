import { join } from 'node:path';
// @ts-expect-error: it has no types.
import * as fontkit from 'fontkit';
import { ROOT } from '../../scripts/packages.mjs';
import type { Platform } from '../native/nativeModules.ts';
import type { Props, View } from './views.ts';

/** Words of one look. */
export type Run = { text: string; props: Props; size: number; font: string };
type Letter = { letter: string; width: number; run: Run };
type Line = { runs: Run[]; width: number; height: number; top: number };
export type Words = {
  lines: Line[];
  /** All the room there is, once it takes several lines. */
  width: number;
  height: number;
  baseline: number;
  isCut: boolean;
};

/** How high a line is for its letters, and what Android leaves above the first and below the last. */
const LOOKS = {
  ios: { name: 'Inter', height: 1.193, ends: 0 },
  android: { name: 'Roboto', height: 1.172, ends: 0.156 },
};
const WEIGHTS: Record<string, string> = {
  ...{ 500: '500Medium', 600: '600SemiBold', 700: '700Bold', bold: '700Bold' },
  ...{ 800: '800ExtraBold', 900: '900Black' },
};
const INHERITED = [
  ...['color', 'fontFamily', 'fontSize', 'fontStyle', 'fontWeight', 'letterSpacing', 'lineHeight'],
  ...['textDecorationLine', 'textTransform'],
];

/** Apple's own font may not be taken along: Inter comes near it, and is a little wider. */
function fontFile(platform: Platform, weight = '400Regular', isItalic = false) {
  const { name } = LOOKS[platform];
  const face = isItalic ? `${weight}_Italic` : weight;
  const folder = join(ROOT, 'node_modules/@expo-google-fonts', name.toLowerCase());
  return join(folder, face, `${name}_${face}.ttf`);
}

export function createTexts(platform: Platform) {
  const look = LOOKS[platform];

  const runOf = (text: string, props: Props): Run => ({
    text: props.textTransform === 'uppercase' ? text.toUpperCase() : text,
    props,
    size: props.fontSize ?? 14,
    font: props.fontFamily
      ? join(ROOT, 'app/images/fonts', `${props.fontFamily}.ttf`)
      : fontFile(platform, WEIGHTS[props.fontWeight ?? ''], props.fontStyle === 'italic'),
  });

  function runsOf(views: View[], outer: Props): Run[] {
    return views.flatMap(({ type, props, children }) => {
      if (type === 'RCTRawText') return runOf(String(props.text), outer);
      const inner = INHERITED.map((name) => [name, props[name] ?? outer[name]]);
      return runsOf(children, Object.fromEntries(inner));
    });
  }

  /** `isClipped`: the last line just ends where the room does. */
  function breakUp(runs: Run[], room: number, { most = 0, isClipped = false } = {}): Words {
    const letters = runs.flatMap((run) =>
      Array.from(run.text, (letter) => ({ letter, width: widthOf(letter, run), run })),
    );
    const broken = breakLines(letters, room);
    const isCut = most > 0 && broken.length > most;
    const hasWrapped = broken.length > letters.filter(({ letter }) => letter === '\n').length + 1;
    if (isCut) {
      const last = broken.slice(most - 1).flat();
      broken.splice(most - 1, broken.length, isClipped ? clip(last, room) : shorten(last, room));
    }

    let height = 0;
    const lines = broken.map((line, index): Line => {
      const isLast = index === broken.length - 1;
      const used = line.length ? line.map(({ run }) => run) : runs.slice(-1);
      const ends = (look.ends / 2) * (Number(index === 0) + Number(isLast));
      const heights = used.map(
        ({ props, size }) => props.lineHeight ?? size * (look.height + ends),
      );
      const top = height;
      height += Math.max(0, ...heights);
      // A space at the end hangs over, but for the very last.
      const seen = isLast
        ? line
        : line.slice(0, line.findLastIndex((each) => each.letter !== ' ') + 1);
      return { runs: joinRuns(line), width: widthOfAll(seen), height: height - top, top };
    });
    const widest = Math.max(0, ...lines.map(({ width }) => width));
    const size = Math.max(0, ...runs.map((run) => run.size));
    return {
      lines,
      width: hasWrapped && Number.isFinite(room) ? Math.max(room, widest) : widest,
      height,
      baseline: ((lines[0]?.height ?? 0) - size * look.height) / 2 + size * 0.94,
      isCut: isCut && !isClipped,
    };
  }

  return { runOf, runsOf, breakUp };
}

/** After spaces, dashes and slashes, or within a word that is too long. */
function breakLines(letters: Letter[], room: number): Letter[][] {
  let line: Letter[] = [];
  const lines = [line];
  let width = 0;
  let lastBreak = 0;
  for (const [index, next] of letters.entries()) {
    const isTooLong =
      !/\s/.test(next.letter) && width + next.width > room + 0.01 && line.length > 0;
    if (next.letter === '\n' || isTooLong) {
      line = isTooLong && lastBreak ? line.splice(lastBreak) : [];
      lines.push(line);
      width = widthOfAll(line);
      lastBreak = 0;
    }
    if (next.letter === '\n') continue;
    line.push(next);
    width += next.width;
    // Dates and ranges of numbers stay whole.
    const isBreak = /[-/]/.test(next.letter) && !/\d/.test(letters[index + 1]?.letter ?? '');
    if (isBreak || ' –\u200b'.includes(next.letter)) lastBreak = line.length;
  }
  return lines;
}

function clip(letters: Letter[], room: number): Letter[] {
  const end = letters.findIndex((_, index) => widthOfAll(letters.slice(0, index + 1)) > room);
  return letters.slice(0, end < 0 ? undefined : end);
}

function shorten(letters: Letter[], room: number): Letter[] {
  let end = letters.length;
  const dotsAfter = ({ run }: Letter) => ({ letter: '…', width: widthOf('…', run), run });
  while (end > 1) {
    const dots = dotsAfter(letters[end - 1] as Letter);
    if (widthOfAll(letters.slice(0, end)) + dots.width <= room) break;
    end -= 1;
  }
  return [...letters.slice(0, end), dotsAfter(letters[end - 1] as Letter)];
}

const widthOfAll = (letters: Letter[]) => letters.reduce((total, { width }) => total + width, 0);

type Font = {
  unitsPerEm: number;
  glyphForCodePoint: (code: number | undefined) => { id: number; advanceWidth: number };
};
const fonts = new Map<string, Font>();
const advances = new Map<string, number>();

function widthOf(letter: string, { font, size, props }: Run): number {
  const key = font + letter;
  const advance = advances.get(key) ?? measure(letter, font);
  advances.set(key, advance);
  return advance * size + (props.letterSpacing ?? 0);
}

/** For letters of one point. */
function measure(letter: string, file: string): number {
  const font = fonts.get(file) ?? (fontkit.openSync(file) as Font);
  fonts.set(file, font);
  const { id, advanceWidth } = font.glyphForCodePoint(letter.codePointAt(0));
  return '\n\u200b'.includes(letter) ? 0 : id ? advanceWidth / font.unitsPerEm : 1;
}

function joinRuns(line: Letter[]): Run[] {
  const runs = [...new Set(line.map(({ run }) => run))];
  return runs.map((run) => ({
    ...run,
    text: line.flatMap((each) => (each.run === run ? each.letter : [])).join(''),
  }));
}
