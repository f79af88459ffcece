import { getLocalDateOnly } from 'app/foundation/dates';
import { EntryType, type StaffDisplayFormat } from 'app/foundation/sharedTypes';
import { Colors, Pressable, StaffLabel, type StaffLabelProps, TaskLabel } from 'app/kit';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScheduleListItem } from '../../data/listItem';
import { type ScheduleViewType, ScheduleViewTypes } from '../../state/scheduleViews';
import { describeEntry } from './describeEntry';
import { hasStatusMarks, isNoCreditShown, OnNowBadge, StatusMarks, SwapMark } from './EntryMarks';
import {
  getChipLines,
  getStaffFormat,
  isSwapMarkShown,
  isTwoLineEntry,
  MIN_TIME_WIDTH,
  SINGLE_LINE_ENTRY_HEIGHT,
  TWO_LINE_ENTRY_HEIGHT,
} from './entryLayout';
import { entryRow } from './entryRow';
import { StackedTime } from './StackedTime';
import { StaffDisplayLabel } from './StaffDisplayLabel';

export type ScheduleEntryListItemProps = {
  entry: ScheduleListItem;
  /** The company's, for entries that don't say. */
  timeFormat?: string;
  viewType?: ScheduleViewType;
  /** Of an organisation's quick link. */
  staffDisplayFormat?: StaffDisplayFormat;
  isAvailableShiftsSchedule?: boolean;
  isHideNoCreditEnabled?: boolean;
  /** In points, the same for all rows of a list. */
  widestTimeEntry?: number;
  /** The room for the chips. With too little of it they stand one above the other. */
  availableWidth?: number;
  onPressScheduleEntry?: (entry: ScheduleListItem) => void;
};

export const ScheduleEntryListItem = memo(function ScheduleEntryListItem({
  entry,
  timeFormat,
  viewType,
  staffDisplayFormat,
  isAvailableShiftsSchedule = false,
  isHideNoCreditEnabled = false,
  widestTimeEntry = MIN_TIME_WIDTH,
  availableWidth = Number.POSITIVE_INFINITY,
  onPressScheduleEntry,
}: ScheduleEntryListItemProps) {
  const staffFormat = getStaffFormat(entry, staffDisplayFormat);
  const isTwoLine = isTwoLineEntry(entry, staffFormat, availableWidth);
  const isNoCredit = isNoCreditShown(entry, isHideNoCreditEnabled);
  const chips = drawChips(entry, staffFormat, viewType, getChipLines(entry, isTwoLine));

  return (
    <Pressable
      accessibilityLabel={describeEntry(entry, {
        timeFormat,
        staffFormat,
        isAvailableShiftsSchedule,
        isNoCreditShown: isNoCredit,
      })}
      accessibilityRole="button"
      onPress={() => onPressScheduleEntry?.(entry)}
      style={isTwoLine ? styleOfTwoLines : styleOfOneLine}
      testID={testIdOf(entry)}
      unstable_pressDelay={PRESS_DELAY_MS}
    >
      <StackedTime entry={entry} timeFormat={timeFormat} width={widestTimeEntry} />
      {entry.IsOnNow && <OnNowBadge />}
      {isSwapMarkShown(entry) && (
        <SwapMark
          isAvailableShiftsSchedule={isAvailableShiftsSchedule}
          type={entry.SwapMarketSwapType}
        />
      )}
      {isTwoLine ? <View style={styles.stackedChips}>{chips}</View> : chips}
      {hasStatusMarks(entry) && <StatusMarks entry={entry} isNoCredit={isNoCredit} />}
    </Pressable>
  );
});

/** The first is what the schedule is ordered by. */
function drawChips(
  entry: ScheduleListItem,
  staffFormat: StaffDisplayFormat | undefined,
  viewType: ScheduleViewType | undefined,
  numberOfLines: number,
) {
  const { Task: task, Surgeon: surgeon, IsStruck: struck } = entry;
  const look = { struck, numberOfLines };
  const taskChip = task && <TaskLabel {...look} key="task" surgeon={surgeon} task={task} />;
  const staffChip = drawStaffChip(entry, staffFormat, look);
  return viewType === ScheduleViewTypes.ByStaff ? [staffChip, taskChip] : [taskChip, staffChip];
}

function drawStaffChip(
  { StaffMember: staff, ScheduleEntryType, QuickLinkKey }: ScheduleListItem,
  format: StaffDisplayFormat | undefined,
  look: Pick<StaffLabelProps, 'struck' | 'numberOfLines'>,
) {
  // An encounter is somebody's own, unless it came through a link.
  if (!staff || (ScheduleEntryType === EntryType.Capacity && !QuickLinkKey)) return null;
  return format === undefined ? (
    <StaffLabel {...look} key="staff" staff={staff} usePriorityOpenShiftsTags />
  ) : (
    <StaffDisplayLabel {...look} key="staff" staff={staff} staffDisplayFormat={format} />
  );
}

function testIdOf({ StaffMember, Task, Date: date }: ScheduleListItem): string {
  return `Schedule:Select:${StaffMember?.Abbreviation ?? ''}:${Task?.Abbreviation ?? ''}:${getLocalDateOnly(date)}`;
}

/** A finger that scrolls leaves the rows as they are. */
const PRESS_DELAY_MS = 60;

const row = {
  ...StyleSheet.flatten(entryRow),
  justifyContent: 'flex-start',
  gap: 6,
  paddingHorizontal: 6,
} as const;
const pressedRow = { ...row, backgroundColor: Colors.BannerBackgroundLightBlue };

const styles = StyleSheet.create({
  oneLine: { ...row, height: SINGLE_LINE_ENTRY_HEIGHT },
  pressedOneLine: { ...pressedRow, height: SINGLE_LINE_ENTRY_HEIGHT },
  twoLines: { ...row, height: TWO_LINE_ENTRY_HEIGHT },
  pressedTwoLines: { ...pressedRow, height: TWO_LINE_ENTRY_HEIGHT },
  stackedChips: { flexShrink: 1, alignItems: 'flex-start', gap: 4 },
});

type PressState = { pressed: boolean };

// One style each, made once: rows scroll past by the hundred.
const styleOfOneLine = ({ pressed }: PressState) =>
  pressed ? styles.pressedOneLine : styles.oneLine;
const styleOfTwoLines = ({ pressed }: PressState) =>
  pressed ? styles.pressedTwoLines : styles.twoLines;
