import { DozaraText } from 'app/kit/text/DozaraText';
import { Colors } from 'app/kit/theme/colors';
import { appTheme } from 'app/kit/theme/theme';
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { CalendarDay } from './calendarDays';
import { dayProps } from './daySemantics';
import type { DayMark } from './marks';

/** Where a day stands in the selection; `only` is a selection of one day. */
export type SelectionPart = 'only' | 'first' | 'inside' | 'last';

export type DayCellProps = {
  day: CalendarDay;
  onPress: (dayKey: string) => void;
  isToday: boolean;
  selection?: SelectionPart;
  /** The filled disc is today's, and a ring the selection's, unless this turns it around. */
  isSelectionFilled?: boolean;
  mark?: DayMark;
  isDimmed?: boolean;
  isWeekdayShown?: boolean;
  isTabStop: boolean;
  testID?: string;
};

/** Drawn by the hundred: everything that it gets stays the same until the day itself looks different. */
export const DayCell = memo(function DayCell({
  day,
  onPress,
  isToday,
  selection,
  isSelectionFilled = false,
  mark,
  isDimmed,
  isWeekdayShown,
  isTabStop,
  testID,
}: DayCellProps) {
  const isEnd = selection !== undefined && selection !== 'inside';
  const isFilled = isSelectionFilled ? isEnd : isToday;
  const isRinged = isSelectionFilled ? isToday : isEnd;
  return (
    <Pressable
      {...dayProps(day.key, isTabStop)}
      aria-label={spokenName(day, isToday, mark)}
      aria-selected={selection !== undefined}
      onPress={() => onPress(day.key)}
      style={styles.cell}
      testID={testID}
    >
      {isWeekdayShown && <DozaraText style={styles.weekday}>{day.weekday}</DozaraText>}
      <View style={styles.numberRow}>
        {selection && selection !== 'only' && <View style={[styles.band, bandEnds[selection]]} />}
        <View style={[styles.disc, isRinged && styles.ring, isFilled && styles.filled]}>
          <DozaraText
            style={[
              styles.number,
              isDimmed && styles.dimmed,
              isEnd && styles.selectedNumber,
              isFilled && styles.numberOnFilled,
            ]}
          >
            {day.dayOfMonth}
          </DozaraText>
        </View>
      </View>
      {mark?.dotColor && <View style={[styles.dot, { backgroundColor: mark.dotColor }]} />}
    </Pressable>
  );
});

function spokenName({ name }: CalendarDay, isToday: boolean, mark?: DayMark): string {
  return [isToday && 'Today', name, mark?.label].filter(Boolean).join(', ');
}

export const DISC_SIZE = 38;

const styles = StyleSheet.create({
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  weekday: {
    marginBottom: 2,
    color: appTheme.colors.coolGray[500],
    fontSize: 11,
    textTransform: 'uppercase',
  },
  numberRow: { width: '100%', alignItems: 'center' },
  band: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    right: 0,
    backgroundColor: Colors.BannerBackgroundLightBlue,
  },
  disc: {
    width: DISC_SIZE,
    height: DISC_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: DISC_SIZE / 2,
  },
  ring: { borderWidth: 2, borderColor: Colors.Blue },
  filled: { backgroundColor: Colors.Blue },
  number: { color: appTheme.colors.darkText, fontSize: 17 },
  dimmed: { color: Colors.Grey },
  selectedNumber: { color: Colors.Blue, fontWeight: '600' },
  numberOnFilled: { color: Colors.White, fontWeight: '600' },
  dot: { position: 'absolute', bottom: 4, width: 5, height: 5, borderRadius: 3 },
});

const bandEnds = StyleSheet.create({
  first: { left: '50%' },
  inside: {},
  last: { right: '50%' },
});
