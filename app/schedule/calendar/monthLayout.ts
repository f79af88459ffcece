import { countLines } from 'app/kit';

const WEEKS = 6;
export const DATE_LINE_HEIGHT = 18;
export const LABEL_HEIGHT = 20;

/** With room for the date of each day, and for the dots that tell of more. */
export const LEAST_MONTH_HEIGHT = WEEKS * 34;

/** On each day of a calendar that is so high. */
export function countEntriesThatFit(calendarHeight: number): number {
  const dayHeight = Math.floor(calendarHeight / WEEKS);
  return Math.max(0, Math.floor((dayHeight - DATE_LINE_HEIGHT) / LABEL_HEIGHT));
}

/** Where not all entries fit, the last place tells that there are more. */
export function countEntriesToShow(count: number, room: number): number {
  return count > room ? Math.max(0, room - 1) : count;
}

/** Two names and a time, in letters that can be read without glasses. */
const MOST_USEFUL_HEIGHT = 2 * LABEL_HEIGHT;

/** Of each entry that is shown, where they have all the room of the day. */
export function shareHeight(count: number, room: number): number {
  const share = Math.floor((room * LABEL_HEIGHT) / Math.max(count, 1));
  return Math.min(Math.max(share, LABEL_HEIGHT), MOST_USEFUL_HEIGHT);
}

export interface LabelFit {
  /** Whole, over two lines, or only its beginning: of "7a-7p" a cut would leave "7a-7". */
  time: string;
  fontSize: number;
  lines: number;
}

const LINE_GAP = 0.5;
const BREAK = '\u200b';
const UNBROKEN_HYPHEN = '\u2011';

/** The best comes first: a time is read at once while it stands on one line, unless its letters are tiny. */
const TRIES = [[12, 11, 10], [9]].flatMap((fontSizes) =>
  [true, false].flatMap((isTimeWhole) => fontSizes.map((fontSize) => ({ fontSize, isTimeWhole }))),
);

/** The largest letters in which a name and a time have room. */
export function fitLabel(name: string, time: string, width: number, height: number): LabelFit {
  const [start = '', ...end] = time.split('-');
  for (const { fontSize, isTimeWhole } of TRIES) {
    const words = isTimeWhole || !start ? [time] : [`${start}-`, ...end];
    const lines = countLines([name, ...words].join(' '), fontSize, width);
    const isCut =
      lines * lineHeightOf(fontSize) > height ||
      words.some((word) => countLines(word, fontSize, width) > 1);
    const hyphen = isTimeWhole ? UNBROKEN_HYPHEN : `-${BREAK}`;
    if (!isCut) return { time: time.replace('-', hyphen), fontSize, lines };
  }
  const fontSize = 9;
  return { time: start, fontSize, lines: Math.floor(height / lineHeightOf(fontSize)) };
}

export const lineHeightOf = (fontSize: number) => fontSize + LINE_GAP;
