import { Platform } from 'react-native';

/** Letters of one look. */
export interface HtmlRun {
  text: string;
  isBold?: boolean;
  isItalic?: boolean;
  isUnderlined?: boolean;
  isStruck?: boolean;
  link?: string;
  /** In place of the text, for who hears it. */
  heard?: string;
}

export interface HtmlBlock {
  isHeading: boolean;
  /** How many lists the block stands in. */
  depth: number;
  /** Before the first block of a list's item. */
  bullet?: string;
  runs: HtmlRun[];
}

/** The name of a text, where phones are to say it otherwise than it is written. In browsers a text has none. */
export function sayRuns(runs: HtmlRun[], writer?: string): string | undefined {
  const hasOwnWords = Platform.OS !== 'web' && runs.some(({ heard }) => heard);
  if (!writer && !hasOwnWords) return undefined;
  const said = runs.map(({ heard, text }) => heard ?? text).join('');
  return writer ? `${writer}: ${said}` : said;
}
