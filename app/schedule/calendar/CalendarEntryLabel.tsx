import { EntryType } from 'app/foundation/sharedTypes';
import {
  DozaraIcon,
  FontAwesome5ProIconNames,
  IconColorType,
  IconStyle,
  IconType,
  StaffLabel,
  scheduleFormatters,
  TaskLabel,
} from 'app/kit';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScheduleListItem } from '../data/listItem';
import { describeEntry } from '../list/rows/describeEntry';
import { type ScheduleViewType, ScheduleViewTypes } from '../state/scheduleViews';
import { LABEL_HEIGHT } from './monthLayout';

type CalendarEntryLabelProps = {
  entry: ScheduleListItem;
  viewType: ScheduleViewType;
  isNarrow: boolean;
};

const ICON_SIZE = 9;

export const CalendarEntryLabel = memo(function CalendarEntryLabel({
  entry,
  viewType,
  isNarrow,
}: CalendarEntryLabelProps) {
  const { Task: task, StaffMember: staff, IsStruck: struck, ScheduleEntryType: type } = entry;
  const look = isNarrow ? narrowChip : wideChip;
  const taskChip = { ...look, struck, task, time: timeText(entry) };
  const halfTask = isNarrow ? nameAlone : halfChip;
  const isPending = type === EntryType.Request;

  switch (viewType) {
    case ScheduleViewTypes.CurrentUser:
    case ScheduleViewTypes.RequestAvailability:
      return <TaskLabel {...taskChip} />;
    case ScheduleViewTypes.ByTask:
    case ScheduleViewTypes.SwapMarket:
    case ScheduleViewTypes.SwapMarketCondensed:
      return (
        <TaskLabel
          {...taskChip}
          iconSize={ICON_SIZE}
          swapMarketSwapType={entry.SwapMarketSwapType}
        />
      );
    case ScheduleViewTypes.ByStaff:
      return (
        <ChipRow isPending={isPending}>
          <StaffLabel {...halfStaff} staff={staff} struck={struck} />
          <TaskLabel {...taskChip} {...halfTask} />
        </ChipRow>
      );
    case ScheduleViewTypes.SwapSchedule:
      return (
        <ChipRow isPending={isPending}>
          <TaskLabel
            {...taskChip}
            iconSize={ICON_SIZE}
            showSwapMarketIcon={type === EntryType.SwapMarketItem}
            {...halfTask}
          />
          <StaffLabel {...halfStaff} staff={staff} struck={struck} />
        </ChipRow>
      );
    default:
      return null;
  }
});

function ChipRow({ isPending, children }: { isPending: boolean; children: React.ReactNode }) {
  return (
    <View style={styles.row}>
      <View style={[styles.chips, isPending && styles.besidePendingMark]}>{children}</View>
      {isPending && (
        <DozaraIcon
          fa5Style={IconStyle.Solid}
          iconColor={IconColorType.CONFLICT}
          iconName={FontAwesome5ProIconNames.Warning}
          iconSize={4}
          iconType={IconType.FontAwesome5Pro}
        />
      )}
    </View>
  );
}

const { formatScheduleEntryTimeFromTimeDisplayFormat, getDefaultRoomAssignmentDescription } =
  scheduleFormatters;

const UNBROKEN_HYPHEN = '\u2011';

/** In a narrow column the time goes below the name, whole. */
function timeText(entry: ScheduleListItem): string {
  const time =
    getDefaultRoomAssignmentDescription(entry, true) ??
    formatScheduleEntryTimeFromTimeDisplayFormat(entry, '', entry.TimeDisplayFormat);
  return time.replace('-', UNBROKEN_HYPHEN);
}

const SPOKEN_LOOK = { isAvailableShiftsSchedule: false, isNoCreditShown: false };

/** What a screen reader says after the date. Whose shifts they are goes without saying on one's own. */
export function describeEntries(
  entries: readonly ScheduleListItem[],
  count: number,
  viewType: ScheduleViewType,
): string {
  const isOwn = OWN_SCHEDULES.includes(viewType);
  const texts = entries.map((entry) =>
    describeEntry(isOwn ? { ...entry, StaffMember: undefined } : entry, SPOKEN_LOOK),
  );
  const more = count - entries.length;
  return [...texts, more > 0 && `${more} more`].filter(Boolean).join('; ');
}

const OWN_SCHEDULES: readonly ScheduleViewType[] = [
  ScheduleViewTypes.CurrentUser,
  ScheduleViewTypes.RequestAvailability,
];

const styles = StyleSheet.create({
  chip: {
    height: LABEL_HEIGHT - 1,
    marginBottom: 1,
    justifyContent: 'flex-start',
    paddingHorizontal: 2,
    paddingVertical: 0,
    borderRadius: 0,
  },
  half: { width: '50%', paddingLeft: 1, paddingRight: 0 },
  text: { fontSize: 9, lineHeight: 9.5 },
  /** Four letters have room in half a narrow column. */
  initials: { fontSize: 9, lineHeight: LABEL_HEIGHT - 1, letterSpacing: -0.2 },
  wideText: { fontSize: 11 },
  row: { height: LABEL_HEIGHT, flexDirection: 'row', alignItems: 'center' },
  chips: { width: '100%', flexDirection: 'row' },
  besidePendingMark: { width: '75%' },
});

const wideChip = { style: styles.chip, textStyle: styles.wideText };
const narrowChip = { style: styles.chip, textStyle: styles.text, numberOfLines: 2 };
// With a style of its own the chip would get a second box, whose padding leaves no room.
const halfStaff = { textStyle: [styles.chip, styles.half, styles.initials] };
const halfChip = { style: [styles.chip, styles.half], textStyle: styles.text, numberOfLines: 2 };
const nameAlone = { ...halfChip, numberOfLines: 1, time: undefined };
