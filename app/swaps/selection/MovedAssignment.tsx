import { DateFormatPatterns, formatDate } from 'app/foundation/dates';
import { useAppSelector } from 'app/foundation/state';
import { DozaraText, StaffLabel, TaskLabel } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { StyleSheet, View } from 'react-native';
import { formatEntryTime } from '../cards/formatEntryTime';
import type { SwappedEntry } from '../state';

/** What is to be given away: when, whose, what. Lists below it may show other days. */
export function MovedAssignment({ scheduleEntry }: { scheduleEntry: SwappedEntry }) {
  const { Date: day, StaffMember: staff, Task: task, IsStruck: struck } = scheduleEntry;
  const time = formatEntryTime(scheduleEntry, useAppSelector(getSelectedCompanyOrThrow));
  return (
    <View style={styles.row}>
      <DozaraText>{formatDate(day, DateFormatPatterns.shortDayAndShortDate)}</DozaraText>
      {time !== '' && <DozaraText>{time}</DozaraText>}
      <StaffLabel staff={staff} struck={struck} />
      <TaskLabel struck={struck} task={task} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
  },
});
