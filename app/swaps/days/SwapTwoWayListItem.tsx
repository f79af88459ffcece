import { ConflictMessageView } from 'app/conflicts';
import { Log } from 'app/foundation/log';
import { appTheme, Badge, Colors, StaffLabel, TaskLabel } from 'app/kit';
import { describeEntry, StackedTime } from 'app/schedule';
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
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
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      testID={`Swaps:SelectTwoWaySwapAssignment:${row.ScheduleKey}`}
      unstable_pressDelay={PRESS_DELAY_MS}
    >
      <View
        style={[styles.bar, { backgroundColor: getConflictColor(row.AssignmentConflictDisplay) }]}
      />
      <StackedTime entry={row} timeFormat={timeFormat} />
      {isShowAlerts ? (
        <FirstAlert look={look} row={row} />
      ) : (
        <>
          <TaskLabel struck={row.IsStruck} task={row.Task} />
          <StaffLabel staff={row.StaffMember} />
        </>
      )}
    </Pressable>
  );
});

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

const { Green, Yellow, Red } = AssignmentConflictDisplay;

const LEVELS: Partial<Record<number, { color: string; words: string }>> = {
  [Green]: { color: Colors.ConflictGreen, words: '' },
  [Yellow]: { color: Colors.ConflictYellow, words: 'with warnings' },
  [Red]: { color: Colors.ConflictRed, words: 'with conflicts' },
};

/** None for a level that is newer than this app. */
export function getConflictColor(level: AssignmentConflictDisplay | undefined) {
  if (level === undefined) return undefined;
  if (!LEVELS[level]) Log.warn(`Unknown Conflict level: ${level}`, { logTag: 'Swaps' });
  return LEVELS[level]?.color;
}

/** Says what the colour tells: not everybody sees it. */
function describeRow(row: ScheduleEntryConflictDto, timeFormat: string): string {
  const look = { timeFormat, isAvailableShiftsSchedule: false, isNoCreditShown: false };
  const { words } = LEVELS[row.AssignmentConflictDisplay ?? Green] ?? {};
  return [describeEntry(row, look), words].filter(Boolean).join(', ');
}

const ROW_HEIGHT = 60;
/** A finger that scrolls leaves the rows as they are. */
const PRESS_DELAY_MS = 60;

const styles = StyleSheet.create({
  row: {
    height: ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingRight: 6,
    borderTopWidth: 1,
    borderTopColor: appTheme.colors.coolGray[200],
    backgroundColor: Colors.White,
  },
  pressed: { backgroundColor: Colors.BannerBackgroundLightBlue },
  bar: { width: 9, height: '100%' },
  alert: { flex: 1 },
});
