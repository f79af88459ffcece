import { fullNameOf } from 'app/foundation/sharedTypes';
import { DozaraText, StaffLabel, TaskLabel } from 'app/kit';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { buildConflictMessage, type ConflictSubjects } from './buildConflictMessage';
import type { MessagePiece } from './fillWords';
import type { ConflictReason } from './state';

type ConflictMessageProps = { pieces: readonly MessagePiece[]; numberOfLines?: number };

/** One text, chips and all: it breaks and ends like any other, and is read out as a sentence. */
export function ConflictMessage({ pieces, numberOfLines }: ConflictMessageProps) {
  return (
    <DozaraText numberOfLines={numberOfLines} style={styles.message}>
      {pieces.map(drawPiece)}
    </DozaraText>
  );
}

function drawPiece(piece: MessagePiece, index: number): ReactNode {
  if (typeof piece === 'string') return piece;
  return 'staff' in piece ? (
    <StaffLabel
      key={index}
      staff={withRoom(piece.staff, fullNameOf(piece.staff))}
      textStyle={styles.chip}
    />
  ) : (
    <TaskLabel key={index} task={withRoom(piece.task, piece.task.Name)} textStyle={styles.chip} />
  );
}

/** Phones draw no padding within a text. */
const withRoom = <Label extends { Abbreviation: string }>(label: Label, name: string): Label => ({
  ...label,
  Abbreviation: `\u00a0${label.Abbreviation || name}\u00a0`,
});

type ConflictMessageViewProps = ConflictSubjects & {
  conflictReason: ConflictReason;
  /** In points. A longer message is cut to it. */
  maxHeight?: number;
  /** After the message, however long it is. */
  children?: ReactNode;
};

/** Why one assignment can't be made, in the room that a row has for it. */
export function ConflictMessageView({
  conflictReason,
  maxHeight,
  children,
  ...subjects
}: ConflictMessageViewProps) {
  const pieces = buildConflictMessage(conflictReason, subjects);
  const numberOfLines = maxHeight && Math.max(1, Math.floor(maxHeight / LINE_HEIGHT));
  return (
    <View style={styles.row}>
      <View style={styles.text}>
        <ConflictMessage numberOfLines={numberOfLines} pieces={pieces} />
      </View>
      {children}
    </View>
  );
}

const LINE_HEIGHT = 24;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { flexShrink: 1 },
  message: { fontSize: 14, lineHeight: LINE_HEIGHT },
  chip: { paddingHorizontal: 0, paddingVertical: 2 },
});
