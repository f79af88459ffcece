import { useToday } from 'app/foundation/dates';
import { appTheme, Colors, DozaraText } from 'app/kit';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

type SectionHeaderProps = {
  /** "YYYY-MM-DD" */
  day: string;
  title: string;
};

export const ScheduleEntryListSectionHeader = memo(function ScheduleEntryListSectionHeader({
  day,
  title,
}: SectionHeaderProps) {
  const isToday = useToday().formatAsYearMonthDay() === day;
  return (
    <View style={[styles.header, isToday && styles.today]}>
      <DozaraText accessibilityRole="header" style={[styles.title, isToday && styles.bold]}>
        {title}
      </DozaraText>
      {isToday && <DozaraText style={[styles.bold, styles.todayMark]}>Today</DozaraText>}
    </View>
  );
});

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 27,
    paddingHorizontal: 12,
    backgroundColor: appTheme.colors.coolGray[100],
  },
  title: { color: appTheme.colors.black, fontSize: 14 },
  today: { backgroundColor: appTheme.colors.primary[100] },
  bold: { fontWeight: '700' },
  todayMark: { color: Colors.DarkBlue, fontSize: 14 },
});
