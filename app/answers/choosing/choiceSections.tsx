import type { Choice } from './ChoiceRow';

/** The title of a section, or a choice in the last one named. */
type Row<Item> = string | Item;

export const isTitle = (row: Row<Choice>): row is string => typeof row === 'string';
export const kindOf = (row: Row<Choice>) => (isTitle(row) ? 'title' : 'choice');

export const withSections = <Item extends Choice>(choices: readonly Item[]): Row<Item>[] =>
  choices.flatMap((choice, position) => {
    const { section } = choice;
    return section && section !== choices[position - 1]?.section ? [section, choice] : [choice];
  });
