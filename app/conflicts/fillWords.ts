import type { StaffMember, Task } from 'app/schedule/state';

/** Words, or a chip among them. */
export type MessagePiece = string | { staff: StaffMember } | { task: Task };

const PLACE = /(\[[^\]]*\]|\{\w+\})/;

/**
 * Puts values in the place of their names: "{Staff} unavailable[ on {Date}]". What stands in square
 * brackets is left out where one of its values is missing; without any of the others there is nothing.
 */
export function fillWords(
  words: string,
  values: Partial<Record<string, MessagePiece>>,
): MessagePiece[] | undefined {
  const pieces = words.split(PLACE).map((part) => {
    if (part.startsWith('[')) return fillWords(part.slice(1, -1), values) ?? [];
    return part.startsWith('{') ? values[part.slice(1, -1)] : part;
  });
  const isComplete = pieces.every((piece) => piece !== undefined);
  return isComplete ? pieces.flat().filter((piece) => piece !== '') : undefined;
}
