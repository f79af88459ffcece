/*
 * Draws one day of a month calendar: its number, the entries that fit, dots when some are left out
 * and, while a request is made, a mark and the reasons. `room` drives the layout: it sets how many
 * entries are shown and how high they are, and places without an entry can go to the reasons.
 * `content` decides whether a skeleton, a bar for loading or a question mark for unknown is drawn.
 * The same facts are put into words for the button. No state is kept here: a press leaves through
 * `onPress`.
 */
import {
  appTheme,
  type CalendarDay,
  CalendarSkeleton,
  Colors,
  DayButton,
  DozaraText,
  MAYBE_MORE,
} from 'app/kit';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScheduleListItem } from '../data/listItem';
import type { ScheduleViewType } from '../state/scheduleViews';
import { CalendarEntryLabel, describeEntries } from './CalendarEntryLabel';
import {
  availabilityStyles,
  type DayAvailability,
  DayAvailabilityMark,
  describeAvailability,
  reasonsOf,
} from './DayAvailabilityMark';
import { countEntriesToShow, DATE_LINE_HEIGHT, LABEL_HEIGHT, shareHeight } from './monthLayout';

/** What is known of a day: its entries, that they are on their way, or nothing, which isn't "free". */
export type DayContent = 'loaded' | 'loading' | 'unknown';

type ScheduleCalendarDayProps = {
  /**
   * Its `key` has to read "YYYY-MM-DD": the test id cuts month and day out of it, so "2024-03-05"
   * gives "day-0305".
   */
  day: CalendarDay;
  entries?: readonly ScheduleListItem[];
  viewType: ScheduleViewType;
  /** How many entries fit. */
  room: number;
  /** In points. */
  width: number;
  /** Half a day's width is too little for a name over a time. */
  isNarrow: boolean;
  isToday: boolean;
  isOtherMonth: boolean;
  /**
   * Hides only the reasons; the mark and the colour of the availability stay on past days.
   */
  isPast: boolean;
  /** While a request is made. */
  availability?: DayAvailability;
  isPicked: boolean;
  /**
   * Leaves out the border at the right, so that the band stays open: with the 3rd, 4th and 5th
   * picked, only the 5th closes it.
   */
  isPickedOnNextDay: boolean;
  isTabStop: boolean;
  /**
   * Entries are drawn whatever this says, except that a loading day with skeletons shows the
   * skeleton alone.
   */
  content: DayContent;
  /** There may be more than the entries. */
  isIncomplete: boolean;
  /** Outlines days while they are loading. */
  hasSkeletons: boolean;
  onPress: (dayKey: string) => void;
};

/**
 * Has no text for "loaded", because such a day speaks of its availability and entries instead.
 */
const SPOKEN_CONTENT = { loading: 'loading', unknown: 'not loaded' };
/**
 * A label is 20 points high and a line of reasons 10, so two lines fill one place. With room for 3
 * and one entry, the reasons get (3 - 1) * 2 = 4 lines, or 40 points.
 */
const REASON_LINES_PER_ENTRY = 2;
/**
 * Stands in where the month has no list for the day, so that the code below can count and slice
 * without a check.
 */
const NO_ENTRIES: readonly ScheduleListItem[] = [];

/**
 * `memo` skips a day while each of its props is identical to the last one. A caller that passes a
 * new list or a new function at each render loses this for all the days it draws.
 */
export const ScheduleCalendarDay = memo(function ScheduleCalendarDay({
  day,
  entries = NO_ENTRIES,
  viewType,
  room,
  width,
  isNarrow,
  isToday,
  isOtherMonth,
  isPast,
  availability,
  isPicked,
  isPickedOnNextDay,
  isTabStop,
  content,
  isIncomplete,
  hasSkeletons,
  onPress,
}: ScheduleCalendarDayProps) {
  // With 5 entries and room for 3, two are shown and the dots take the third place; 3 entries
  // would all be shown. Without room, a day with entries shows just the dots, in their lower
  // style.
  const shownEntries = entries.slice(0, countEntriesToShow(entries.length, room));
  // Also settles the height: beside the dots each label keeps its least 20 points, or the places
  // would not add up. Otherwise the entries share the room: with room for 3, two get 30 points
  // each, and one gets 40, the most allowed.
  const hasMore = shownEntries.length < entries.length;
  // While a request is made, the reasons stand in what the entries leave.
  const height = hasMore || availability ? LABEL_HEIGHT : shareHeight(entries.length, room);
  // Takes the full count besides the shown entries, as the slice alone doesn't tell how many there
  // are.
  const spokenEntries = describeEntries(shownEntries, entries.length, viewType);
  return (
    <DayButton
      content={
        content === 'loaded'
          ? [
              availability && describeAvailability(availability),
              spokenEntries,
              isIncomplete && MAYBE_MORE,
            ]
              .filter(Boolean)
              .join(', ')
          : SPOKEN_CONTENT[content]
      }
      day={day}
      isSelected={isPicked}
      isTabStop={isTabStop}
      isToday={isToday}
      onPress={onPress}
      style={[
        styles.day,
        availability && availabilityStyles[availability.AvailabilityType],
        (content === 'unknown' || isIncomplete) && styles.unknownDay,
        isPicked && styles.picked,
        isPicked && !isPickedOnNextDay && styles.lastPicked,
      ]}
      testID={`day-${day.key.slice(5, 7)}${day.key.slice(8)}`}
    >
      {content === 'loading' && hasSkeletons ? (
        <CalendarSkeleton />
      ) : (
        <>
          <DozaraText
            style={[
              styles.number,
              isOtherMonth && styles.otherMonth,
              isToday && styles.today,
              availability && isNarrow && styles.besideMark,
              isPicked && styles.pickedNumber,
            ]}
          >
            {day.dayOfMonth}
          </DozaraText>
          {availability && (
            <View style={styles.mark}>
              <DayAvailabilityMark isPicked={isPicked} type={availability.AvailabilityType} />
            </View>
          )}
          {isIncomplete && <DozaraText style={[styles.mark, styles.maybeMore]}>?</DozaraText>}
          {shownEntries.map((entry, position) => (
            <CalendarEntryLabel
              key={position}
              entry={entry}
              height={height}
              isNarrow={isNarrow}
              viewType={viewType}
              width={width}
            />
          ))}
          {hasMore && (
            <DozaraText style={[styles.more, room === 0 && styles.moreInLittleRoom]}>
              . . .
            </DozaraText>
          )}
          {availability && !isPast && room > entries.length && (
            <DozaraText
              numberOfLines={(room - entries.length) * REASON_LINES_PER_ENTRY}
              style={styles.reason}
            >
              {reasonsOf(availability)}
            </DozaraText>
          )}
          {content === 'loading' && <View style={styles.coming} />}
          {content === 'unknown' && <DozaraText style={styles.unknown}>?</DozaraText>}
        </>
      )}
    </DayButton>
  );
});

/**
 * The date line must stay as high as `DATE_LINE_HEIGHT`, which is what `countEntriesThatFit` takes
 * off each day before it counts places. Marks are positioned absolutely and so take no height from
 * the entries.
 */
const styles = StyleSheet.create({
  day: {
    flex: 1,
    overflow: 'hidden',
    borderLeftWidth: 1,
    borderLeftColor: Colors.Gray,
  },
  number: {
    minWidth: 26,
    height: DATE_LINE_HEIGHT,
    alignSelf: 'center',
    borderRadius: DATE_LINE_HEIGHT / 2,
    overflow: 'hidden',
    color: Colors.Black,
    fontSize: 13,
    lineHeight: DATE_LINE_HEIGHT,
    textAlign: 'center',
  },
  otherMonth: { color: appTheme.colors.coolGray[600] },
  today: { backgroundColor: Colors.Blue, color: Colors.White, fontWeight: '600' },
  besideMark: { alignSelf: 'flex-start' },
  /** Days that follow one another read as one band. */
  picked: {
    borderLeftColor: Colors.Blue,
    borderBottomWidth: 1,
    borderBottomColor: Colors.Blue,
  },
  lastPicked: { borderRightWidth: 1, borderRightColor: Colors.Blue },
  pickedNumber: {
    width: '100%',
    borderRadius: 0,
    backgroundColor: Colors.Blue,
    color: Colors.White,
  },
  mark: { position: 'absolute', top: 4, right: 3 },
  maybeMore: { color: Colors.Red, fontSize: 13, fontWeight: 'bold', lineHeight: 13 },
  /** Just as high as the entries whose place it takes: more would push them over the date. */
  reason: {
    paddingHorizontal: 2,
    color: Colors.DarkGrey,
    fontSize: 9,
    lineHeight: LABEL_HEIGHT / 2,
  },
  more: {
    height: LABEL_HEIGHT,
    lineHeight: LABEL_HEIGHT,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  /** Such as above a keyboard: a day with shifts never looks free. */
  moreInLittleRoom: { height: 8, lineHeight: 6 },
  unknownDay: { backgroundColor: appTheme.colors.coolGray[100] },
  unknown: {
    marginTop: 4,
    color: appTheme.colors.coolGray[500],
    fontSize: 18,
    textAlign: 'center',
  },
  coming: {
    height: 6,
    marginTop: 7,
    marginHorizontal: '22%',
    borderRadius: 3,
    backgroundColor: appTheme.colors.coolGray[100],
  },
});
