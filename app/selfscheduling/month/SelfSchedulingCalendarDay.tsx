import { Colors, DayButton, DozaraText } from 'app/kit';
import { isEqual } from 'es-toolkit/predicate';
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { type PersonalCalendarSection, SelfSchedulingType } from '../state';
import { chooseDayLabels } from './dayLabels';
import { SelfSchedulingCalendarScheduleEntries } from './SelfSchedulingCalendarScheduleEntries';
import { SvgRedTriangleIcon } from './SvgRedTriangleIcon';
import { selfSchedulingFormatScheduleEntryTime } from './selfSchedulingFormatScheduleEntryTime';
import type { SelfSchedulingCalendarDay as Day, DayEntry } from './types';

type DayProps = {
  day: Day;
  entries?: readonly DayEntry[];
  calendars?: readonly PersonalCalendarSection[];
  /** It could not be loaded. */
  isUnknown: boolean;
  timeFormat: string;
  isToday: boolean;
  isTabStop: boolean;
  onPress: (dayKey: string) => void;
};

const NO_ENTRIES: readonly DayEntry[] = [];

/** Each answer makes all days anew: only those that have changed are drawn again. */
export const SelfSchedulingCalendarDay = memo(function SelfSchedulingCalendarDay({
  day,
  entries = NO_ENTRIES,
  calendars,
  isUnknown,
  timeFormat,
  ...button
}: DayProps) {
  const { date, dayOfMonth, isAtCapacity = false } = day;
  const { all, labels } = chooseDayLabels(entries, calendars);
  return (
    <DayButton
      {...button}
      content={[
        isAtCapacity && 'every shift is taken',
        isUnknown && 'not loaded',
        ...all.map(describe(timeFormat)),
      ]
        .filter(Boolean)
        .join(', ')}
      day={day}
      style={styles.day}
      testID={`SelfScheduling:Calendar:${date.format('MMM:d')}${isAtCapacity ? ':NoOpens' : ''}`}
    >
      <DozaraText style={button.isToday ? TODAY : styles.number}>{dayOfMonth}</DozaraText>
      {isAtCapacity && <SvgRedTriangleIcon height={16} style={styles.corner} width={16} />}
      {isUnknown && <DozaraText style={styles.unknown}>?</DozaraText>}
      {labels.length > 0 && (
        <SelfSchedulingCalendarScheduleEntries
          labels={labels}
          more={all.length - labels.length}
          timeFormat={timeFormat}
        />
      )}
    </DayButton>
  );
}, isEqual);

const describe = (timeFormat: string) => (entry: DayEntry) => {
  const time = selfSchedulingFormatScheduleEntryTime(
    entry.StartDateTime,
    entry.EndDateTime,
    timeFormat,
  );
  const isOwn = entry.Type === SelfSchedulingType.DozaraEvent;
  const name = isOwn ? entry.Task.Name : entry.Title;
  return [name, time, isOwn && entry.IsPending && 'pending'].filter(Boolean).join(' ');
};

const styles = StyleSheet.create({
  day: {
    flex: 1,
    overflow: 'hidden',
    marginRight: -1,
    marginBottom: -1,
    borderColor: Colors.BorderColorGrey,
    borderWidth: 1,
  },
  corner: { position: 'absolute', top: 0, right: 0 },
  number: {
    minWidth: 20,
    height: 18,
    alignSelf: 'flex-start',
    marginBottom: 2,
    borderRadius: 9,
    overflow: 'hidden',
    color: Colors.Black,
    fontSize: 13,
    lineHeight: 18,
    textAlign: 'center',
  },
  unknown: { color: Colors.InactiveTintGray, fontSize: 18, textAlign: 'center' },
  today: { backgroundColor: Colors.Blue, color: Colors.White, fontWeight: '600' },
});
const TODAY = [styles.number, styles.today];
