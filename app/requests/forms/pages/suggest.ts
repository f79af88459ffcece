import type { FieldOption } from '../api';

/** How the text came to be what it is. */
export type TextSource = 'opened' | 'typed' | 'chosen';

/** The options that hold the text. What was just chosen, or is there already, needs no help. */
export function suggest(
  options: readonly FieldOption[],
  text: string,
  source: TextSource,
): readonly FieldOption[] {
  if (text === '' || source === 'chosen') return [];
  const wanted = text.toLowerCase();
  const matches = options.filter(({ value }) => value.toLowerCase().includes(wanted));
  // biome-ignore lint/plugin/noLoneRow: nothing is chosen, only offered
  const isKnown = matches.length === 1 && matches[0]?.value.toLowerCase() === wanted;
  return isKnown && source === 'opened' ? [] : matches;
}
