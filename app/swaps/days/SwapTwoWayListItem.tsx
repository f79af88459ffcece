import { ConflictMessageView } from 'app/conflicts';
import { fullNameOf } from 'app/foundation/sharedTypes';
import { appTheme, Badge, Colors, DozaraText, Pressable, StaffLabel, TaskLabel } from 'app/kit';
import { describeEntry, getChipLinesInWindow, StackedTime } from 'app/schedule';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  AssignmentConflictDisplay,
  type ScheduleEntryConflictDto,
  type SwappedEntry,
  type TwoWaySwaps,
} from '../state';
import { alertOfRow } from './alertOfRow';

/** The same for all rows of a list. */
export interface TwoWayRowLook extends Pick<TwoWaySwaps, 'conflictStaffMembers' | 'conflictTasks'> {
  /** What is to be given away. */
  scheduleEntry: SwappedEntry;
  /** What speaks against each trade, in place of what is traded. */
  isShowAlerts: boolean;
  /** The company's. */
  timeFormat: string;
  windowWidth: number;
  onPress: (row: ScheduleEntryConflictDto) => void;
}

type SwapTwoWayListItemProps = { row: ScheduleEntryConflictDto; look: TwoWayRowLook };

/** An assignment that can be had in return. */
export const SwapTwoWayListItem = memo(function SwapTwoWayListItem({
  row,
  look,
}: SwapTwoWayListItemProps) {
  const { timeFormat, isShowAlerts, onPress } = look;
  return (
    <Pressable
      accessibilityLabel={describeRow(row, timeFormat)}
      accessibilityRole="button"
      onPress={() => onPress(row)}
      style={levelOf(row).style}
      testID={`Swaps:SelectTwoWaySwapAssignment:${row.ScheduleKey}`}
      unstable_pressDelay={PRESS_DELAY_MS}
    >
      <StackedTime entry={row} timeFormat={timeFormat} />
      {isShowAlerts ? <FirstAlert look={look} row={row} /> : <Chips look={look} row={row} />}
    </Pressable>
  );
});

function Chips({ row, look }: SwapTwoWayListItemProps) {
  const numberOfLines = getChipLinesInWindow(row, look.windowWidth);
  return (
    <>
      <TaskLabel numberOfLines={numberOfLines} struck={row.IsStruck} task={row.Task} />
      <StaffLabel numberOfLines={numberOfLines} staff={row.StaffMember} />
      {/* Two colleagues may share an abbreviation. */}
      <DozaraText numberOfLines={NAME_LINES} style={styles.name}>
        {row.StaffMember && fullNameOf(row.StaffMember)}
      </DozaraText>
    </>
  );
}

function FirstAlert({ row, look }: SwapTwoWayListItemProps) {
  const alert = alertOfRow(row, look.scheduleEntry);
  if (!alert) return null;
  const { extraConflictCount, ...reason } = alert;
  return (
    <View style={styles.alert}>
      <ConflictMessageView
        {...reason}
        conflictStaffMembers={look.conflictStaffMembers}
        conflictTasks={look.conflictTasks}
        maxHeight={ROW_HEIGHT}
      >
        {extraConflictCount > 0 && <Badge text={`+${extraConflictCount}`} />}
      </ConflictMessageView>
    </View>
  );
}

/** Says what the colour tells: not everybody sees it. */
function describeRow(row: ScheduleEntryConflictDto, timeFormat: string): string {
  const look = { timeFormat, isAvailableShiftsSchedule: false, isNoCreditShown: false };
  return [describeEntry(row, look), levelOf(row).words].filter(Boolean).join(', ');
}

const ROW_HEIGHT = 60;
const NAME_LINES = 2;
/** A finger that scrolls leaves the rows as they are. */
const PRESS_DELAY_MS = 60;

const styles = StyleSheet.create({
  row: {
    height: ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 6,
    borderTopWidth: 1,
    borderTopColor: appTheme.colors.coolGray[200],
    borderLeftWidth: 9,
    backgroundColor: Colors.White,
  },
  alert: { flex: 1 },
  /** What the chips leave. */
  name: { flex: 1, color: Colors.Black, fontSize: 14 },
});

/** The look of a row with a bar of this colour, made once: rows scroll past by the hundred. */
function withBar(borderLeftColor: string) {
  const still = { ...StyleSheet.flatten(styles.row), borderLeftColor };
  const looks = StyleSheet.create({
    still,
    pressed: { ...still, backgroundColor: Colors.BannerBackgroundLightBlue },
  });
  return ({ pressed }: { pressed: boolean }) => (pressed ? looks.pressed : looks.still);
}

const UNKNOWN = { words: '', style: withBar(Colors.Transparent) };
const LEVELS = {
  [AssignmentConflictDisplay.Green]: { words: '', style: withBar(Colors.ConflictGreen) },
  [AssignmentConflictDisplay.Yellow]: {
    words: 'with warnings',
    style: withBar(Colors.ConflictYellow),
  },
  [AssignmentConflictDisplay.Red]: { words: 'with conflicts', style: withBar(Colors.ConflictRed) },
};

const levelOf = ({ AssignmentConflictDisplay: level }: ScheduleEntryConflictDto) =>
  (level !== undefined && LEVELS[level]) || UNKNOWN;
