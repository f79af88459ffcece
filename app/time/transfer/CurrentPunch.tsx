import { DateFormatPatterns } from 'app/foundation/dates';
import { useAppSelector } from 'app/foundation/state';
import { appTheme, Colors, DozaraText, TaskLabel } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { StyleSheet, View } from 'react-native';
import type { Chosen } from '../newPunch/findChosen';
import { PunchPlace } from '../pages/PunchFacts';
import { projectTimeTaskFromDto } from '../pages/timeClockHelpers';
import { readPunchTime } from '../state';

type CurrentPunchProps = { current: Chosen; startDateTime?: string };

/** What somebody is clocked in for, and since when. */
export function CurrentPunch({ current, startDateTime }: CurrentPunchProps) {
  const { task, location, assignment } = current;
  return (
    <View style={styles.section}>
      <DozaraText style={styles.heading}>Currently Clocked In:</DozaraText>
      <View style={styles.box}>
        {startDateTime && <StartTime text={startDateTime} />}
        {location && <PunchPlace name={location.locationName} />}
        <View style={styles.chips}>
          {task && <TaskLabel showClockIcon task={projectTimeTaskFromDto(task)} />}
          {assignment?.abbreviation ? (
            <TaskLabel task={projectTimeTaskFromDto(assignment)} />
          ) : null}
        </View>
      </View>
    </View>
  );
}

function StartTime({ text }: { text: string }) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const start = readPunchTime(text, company);
  const date = start.format(DateFormatPatterns.longMonthDayAndYearForCompany(company));
  return (
    <DozaraText>
      <DozaraText style={styles.weekday}>
        {start.format(DateFormatPatterns.shortDayOfWeek).toUpperCase()}
      </DozaraText>
      {` ${date} ${start.formatAsTimeForCompany(company)}`}
    </DozaraText>
  );
}

const styles = StyleSheet.create({
  section: { gap: 6, padding: 12, backgroundColor: appTheme.colors.muted[200] },
  heading: { fontStyle: 'italic' },
  box: { alignItems: 'center', gap: 6, padding: 12, backgroundColor: Colors.White },
  weekday: { fontWeight: '600' },
  chips: {
    maxWidth: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: 8,
  },
});
