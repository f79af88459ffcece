import { formatNote } from './formatNote';

type Notes = readonly (string | null | undefined)[];

/**
 * Whether a note has arrived whose answer was lost: the same words may have stood there before. Undefined
 * where that can't be told, since the service may write a note in its own way.
 */
export function wasNoteAdded(note: string, before: Notes, now: Notes): boolean | undefined {
  const count = (notes: Notes) =>
    notes.filter((one) => formatNote(one) === formatNote(note)).length;
  if (count(now) > count(before)) return true;
  return now.length > before.length ? undefined : false;
}

/** The same where all notes stand in one text, with who wrote them. */
export function wasNoteWritten(note: string, before: Notes[number], now: Notes[number]): boolean {
  const count = (text: Notes[number]) => formatNote(text).split(formatNote(note)).length;
  return count(now) > count(before);
}
