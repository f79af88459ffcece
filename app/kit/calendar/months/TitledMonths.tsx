import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { IconButton } from '../../buttons/IconButton';
import { DozaraIcon } from '../../icons/DozaraIcon';
import { EntypoIconNames } from '../../icons/iconNames';
import { IconColorType, IconType } from '../../icons/iconTypes';
import { DozaraText } from '../../text/DozaraText';
import { appTheme } from '../../theme/theme';
import { MIN_TOUCH_SIZE } from '../../theme/uiConstants';
import { getMonthName } from '../calendarDays';
import type { DaysShown } from '../daysShown';
import { MonthGrid } from './MonthGrid';
import { MonthPages } from './MonthPages';
import { WeekdayNames } from './WeekdayNames';

type TitledMonthsProps = DaysShown & {
  initialMonth: number;
  /** 0 is Sunday. */
  startDayOfWeek: number;
  style?: StyleProp<ViewStyle>;
};

/** One month under its name, with arrows to the others. */
export function TitledMonths({ initialMonth, startDayOfWeek, style, ...shown }: TitledMonthsProps) {
  const [month, setMonth] = useState(initialMonth);
  return (
    <View style={[styles.calendar, style]}>
      <View style={styles.titleRow}>
        <Arrow name="Previous month" onPress={() => setMonth(month - 1)} />
        <DozaraText accessibilityRole="header" style={styles.title}>
          {getMonthName(month)}
        </DozaraText>
        <Arrow isNext name="Next month" onPress={() => setMonth(month + 1)} />
      </View>
      <WeekdayNames startDayOfWeek={startDayOfWeek} />
      <MonthPages
        month={month}
        onChangeMonth={setMonth}
        renderMonth={(shownMonth, isShown) => (
          <MonthGrid
            {...shown}
            areOtherMonthsShown
            isBesideScreen={!isShown}
            month={shownMonth}
            startDayOfWeek={startDayOfWeek}
          />
        )}
        style={styles.month}
      />
    </View>
  );
}

type ArrowProps = { name: string; isNext?: boolean; onPress: () => void };

function Arrow({ name, isNext, onPress }: ArrowProps) {
  return (
    <IconButton name={name} onPress={onPress}>
      <DozaraIcon
        iconColor={IconColorType.PRIMARY}
        iconName={isNext ? EntypoIconNames.ChevronRight : EntypoIconNames.ChevronLeft}
        iconSize="22px"
        iconType={IconType.Entypo}
      />
    </IconButton>
  );
}

const styles = StyleSheet.create({
  calendar: { paddingHorizontal: 6 },
  titleRow: { flexDirection: 'row', alignItems: 'center' },
  title: {
    flex: 1,
    color: appTheme.colors.darkText,
    fontSize: 17,
    fontWeight: '700',
    textAlign: 'center',
  },
  month: { height: 6 * MIN_TOUCH_SIZE },
});
