import { codeOf, EntryType } from 'app/foundation/sharedTypes';
import {
  DozaraIcon,
  FontAwesome5ProIconNames,
  IconColorType,
  IconStyle,
  IconType,
  StaffLabel,
  scheduleFormatters,
  TaskLabel,
  type TaskLabelProps,
} from 'app/kit';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScheduleListItem } from '../data/listItem';
import { describeEntry } from '../list/rows/describeEntry';
import { type ScheduleViewType, ScheduleViewTypes } from '../state/scheduleViews';
import { fitLabel, LABEL_HEIGHT, type LabelFit, lineHeightOf } from './monthLayout';

type CalendarEntryLabelProps = {
  entry: ScheduleListItem;
  viewType: ScheduleViewType;
  /** Of the column, and how high the label may be. */
  width: number;
  height: number;
  isNarrow: boolean;
};

const ICON_SIZE = 9;
/** As wide as an icon before a name. */
const MARK = 'W';
const CHIP_PADDING = 2;

export const CalendarEntryLabel = memo(function CalendarEntryLabel({
  entry,
  viewType,
  width,
  height,
  isNarrow,
}: CalendarEntryLabelProps) {
  const { Task: task, StaffMember: staff, IsStruck: struck, ScheduleEntryType: type } = entry;
  const taskChip = { struck, task };
  const isPending = type === EntryType.Request;

  switch (viewType) {
    case ScheduleViewTypes.CurrentUser:
    case ScheduleViewTypes.RequestAvailability:
      return <TaskLabel {...taskChip} {...wholeChip(entry, width, height)} />;
    case ScheduleViewTypes.ByTask:
    case ScheduleViewTypes.SwapMarket:
    case ScheduleViewTypes.SwapMarketCondensed:
      return (
        <TaskLabel
          {...taskChip}
          {...wholeChip(entry, width, height, MARK)}
          iconSize={ICON_SIZE}
          swapMarketSwapType={entry.SwapMarketSwapType}
        />
      );
    case ScheduleViewTypes.ByStaff:
      return (
        <ChipRow isPending={isPending}>
          <StaffLabel {...halfStaff} staff={staff} struck={struck} />
          <TaskLabel {...taskChip} {...halfChip(entry, isNarrow)} />
        </ChipRow>
      );
    case ScheduleViewTypes.SwapSchedule:
      return (
        <ChipRow isPending={isPending}>
          <TaskLabel
            {...taskChip}
            iconSize={ICON_SIZE}
            showSwapMarketIcon={type === EntryType.SwapMarketItem}
            {...halfChip(entry, isNarrow)}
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

const timeText = (entry: ScheduleListItem): string =>
  getDefaultRoomAssignmentDescription(entry, true) ??
  formatScheduleEntryTimeFromTimeDisplayFormat(entry, '', entry.TimeDisplayFormat);

/** The task has the whole column to itself. */
function wholeChip(entry: ScheduleListItem, width: number, height: number, mark = '') {
  const room = width - 2 * CHIP_PADDING;
  const fit = fitLabel(mark + codeOf(entry.Task), timeText(entry), room, height);
  return { time: fit.time, numberOfLines: fit.lines, ...lookOf(fit) };
}

type ChipLook = Pick<TaskLabelProps, 'style' | 'textStyle'>;
const looks = new Map<string, ChipLook>();

/** Styles that stay the same are worked out only once. */
function lookOf({ fontSize, lines }: LabelFit): ChipLook {
  const key = `${fontSize} ${lines}`;
  const known = looks.get(key);
  if (known) return known;
  const lineHeight = lineHeightOf(fontSize);
  const { chip, text } = StyleSheet.create({
    chip: {
      ...StyleSheet.flatten(styles.chip),
      height: Math.max(LABEL_HEIGHT - 1, lines * lineHeight),
    },
    text: { fontSize, lineHeight },
  });
  const look = { style: chip, textStyle: text };
  looks.set(key, look);
  return look;
}

/** Half a narrow column has no room for a time. */
const halfChip = (entry: ScheduleListItem, isNarrow: boolean) => ({
  ...halfLook,
  numberOfLines: isNarrow ? 1 : 2,
  time: isNarrow ? undefined : timeText(entry),
});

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
    paddingHorizontal: CHIP_PADDING,
    paddingVertical: 0,
    borderRadius: 0,
  },
  half: { width: '50%', paddingLeft: 1, paddingRight: 0 },
  text: { fontSize: 9, lineHeight: 9.5 },
  /** Four letters have room in half a narrow column. */
  initials: { fontSize: 9, lineHeight: LABEL_HEIGHT - 1, letterSpacing: -0.2 },
  row: { height: LABEL_HEIGHT, flexDirection: 'row', alignItems: 'center' },
  chips: { width: '100%', flexDirection: 'row' },
  besidePendingMark: { width: '75%' },
});

// With a style of its own the chip would get a second box, whose padding leaves no room.
const halfStaff = { textStyle: [styles.chip, styles.half, styles.initials] };
const halfLook = { style: [styles.chip, styles.half], textStyle: styles.text };
