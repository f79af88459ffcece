import { countLines } from 'app/kit';
import type { MessageDto } from '../state';
import { type ChatRow, CLOSE_IN_TIME_MS, isFirstOfSender } from './conversationRules';

/** As a row, its bubble and their texts are drawn. */
const LINE = { height: 21, fontSize: 16 };
const BUBBLE = { ofRow: 0.8, beside: 8 + 2 * 12, above: 2 * 8 };
const ROW = { beside: 2 * 12, above: 2, aboveSender: 8 };
const TIME = 8 + 16 + 8;
const SENDER = 16 + 4;

/**
 * Of most messages, before they are drawn. Nothing for the last one: the list opens with rows whose height it doesn't
 * know.
 */
export function guessRowHeight(
  { message, previous, isLast }: ChatRow,
  userKey: string | undefined,
  width: number,
): number | undefined {
  const { Content, UploadedAttachmentKey, CreatedBy } = message;
  if (isLast || UploadedAttachmentKey || /[<&]/.test(Content)) return undefined;
  const room = (width - ROW.beside) * BUBBLE.ofRow - BUBBLE.beside;
  const isFirst = isFirstOfSender(message, previous);
  return (
    (isFirst ? ROW.aboveSender : ROW.above) +
    (hasTime(message, previous) ? TIME : 0) +
    (isFirst && CreatedBy.Key !== userKey ? SENDER : 0) +
    BUBBLE.above +
    countLines(Content, LINE.fontSize, room) * LINE.height
  );
}

/** Reads only the clock: for thousands of messages dates would take too long. */
const hasTime = (message: MessageDto, previous: MessageDto | undefined) =>
  !previous || Math.abs(secondsOf(message) - secondsOf(previous)) * 1000 >= CLOSE_IN_TIME_MS;

const secondsOf = ({ DateCreatedUtc: text }: MessageDto) =>
  Number(text.slice(11, 13)) * 3600 + Number(text.slice(14, 16)) * 60 + Number(text.slice(17, 19));
