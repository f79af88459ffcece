import { useToday } from 'app/foundation/dates';
import { useAppSelector } from 'app/foundation/state';
import { DozaraText, getFontSizeForScreenSize, TaskLabel } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { StyleSheet, View } from 'react-native';
import { type CurrentTimePunch, formatPunchTime } from '../state';

export function ClockedInSince({ punch: { StartDateTime, Task } }: { punch: CurrentTimePunch }) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  // After midnight it says that the punch began yesterday.
  useToday();
  return (
    <View accessible style={styles.line} testID="Home:ClockOut:Header">
      <DozaraText style={styles.text}>
        {`Clocked in at ${formatPunchTime(StartDateTime, company)} for `}
      </DozaraText>
      {Task && <TaskLabel task={Task} />}
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
    paddingVertical: 6,
  },
  text: { fontSize: getFontSizeForScreenSize(16) },
});
