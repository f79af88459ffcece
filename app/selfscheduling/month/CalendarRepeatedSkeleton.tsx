import { appTheme, CalendarSkeleton, calendarSkeletonStyle, range } from 'app/kit';
import { View } from 'react-native';

const WEEKS = range(6);
const DAYS = range(7);

/** In the shape of the month that is on its way. */
export function CalendarRepeatedSkeleton() {
  const styles = calendarSkeletonStyle(appTheme);
  return (
    <View aria-label="Loading" role="progressbar" style={styles.container}>
      {WEEKS.map((week) => (
        <View key={week} style={styles.weekRowContainer}>
          {DAYS.map((day) => (
            <CalendarSkeleton key={day} />
          ))}
        </View>
      ))}
    </View>
  );
}
