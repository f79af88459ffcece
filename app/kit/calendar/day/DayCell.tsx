import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { DozaraText } from '../../text/DozaraText';
import { Colors } from '../../theme/colors';
import { appTheme } from '../../theme/theme';
import type { CalendarDay } from '../calendarDays';
import { DayButton } from './DayButton';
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
    <DayButton
      content={mark?.label}
      day={day}
      isSelected={selection !== undefined}
      isTabStop={isTabStop}
      isToday={isToday}
      onPress={onPress}
      style={styles.cell}
      testID={testID}
    >
      {isWeekdayShown && <DozaraText style={styles.weekday}>{day.weekday}</DozaraText>}
      {selection && selection !== 'only' && <View style={[styles.band, bandEnds[selection]]} />}
      <DozaraText
        style={[
          styles.number,
          isDimmed && styles.dimmed,
          isEnd && styles.selected,
          isRinged && styles.ringed,
          isFilled && styles.filled,
        ]}
      >
        {day.dayOfMonth}
      </DozaraText>
      {mark?.dotColor && <View style={[styles.dot, { backgroundColor: mark.dotColor }]} />}
    </DayButton>
  );
});

const DISC_SIZE = 38;

const styles = StyleSheet.create({
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  weekday: {
    marginBottom: 2,
    color: appTheme.colors.coolGray[500],
    fontSize: 11,
    textTransform: 'uppercase',
  },
  /** Behind the numbers, from the first selected day to the last. */
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: DISC_SIZE,
    backgroundColor: Colors.BannerBackgroundLightBlue,
  },
  number: {
    width: DISC_SIZE,
    height: DISC_SIZE,
    borderRadius: DISC_SIZE / 2,
    overflow: 'hidden',
    color: appTheme.colors.darkText,
    fontSize: 17,
    lineHeight: DISC_SIZE,
    textAlign: 'center',
  },
  dimmed: { color: appTheme.colors.coolGray[600] },
  selected: { color: appTheme.colors.letters.primary, fontWeight: '600' },
  ringed: { borderWidth: 2, borderColor: Colors.Blue, lineHeight: DISC_SIZE - 4 },
  filled: { color: Colors.White, fontWeight: '600', backgroundColor: Colors.Blue },
  dot: { position: 'absolute', bottom: 4, width: 5, height: 5, borderRadius: 3 },
});

const bandEnds = StyleSheet.create({
  // biome-ignore lint/plugin/noPercentPositions: a cell has its share of the week's width
  first: { left: '50%' },
  inside: {},
  // biome-ignore lint/plugin/noPercentPositions: the same
  last: { right: '50%' },
});
