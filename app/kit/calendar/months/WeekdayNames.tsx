import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DozaraText } from '../../text/DozaraText';
import { appTheme } from '../../theme/theme';
import { getWeekDays } from '../calendarDays';

type WeekdayNamesProps = {
  startDayOfWeek: number;
  isUpperCase?: boolean;
  style?: StyleProp<ViewStyle>;
};

export const WEEKDAY_NAMES_HEIGHT = 25;

/** Screen readers hear the weekday with each day. */
export const WeekdayNames = memo(function WeekdayNames({
  startDayOfWeek,
  isUpperCase,
  style,
}: WeekdayNamesProps) {
  return (
    <View aria-hidden style={[styles.row, style]}>
      {getWeekDays(0, startDayOfWeek).map(({ weekday }) => (
        <DozaraText key={weekday} style={[styles.name, isUpperCase && styles.upperCase]}>
          {weekday}
        </DozaraText>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { height: WEEKDAY_NAMES_HEIGHT, flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1, color: appTheme.colors.coolGray[500], fontSize: 12, textAlign: 'center' },
  upperCase: { textTransform: 'uppercase', fontSize: 11 },
});
