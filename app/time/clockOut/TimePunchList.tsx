import { Answered } from 'app/answers';
import { countGaps } from 'app/foundation/records';
import { useAppSelector } from 'app/foundation/state';
import {
  appTheme,
  Colors,
  DozaraText,
  lineBelow,
  missingRows,
  PageScroll,
  readableWidth,
  scheduleFormatters,
} from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { StyleSheet, View } from 'react-native';
import { useTimeClockLocationGetMostRecentAndAssociatedTimePunchesQuery } from '../api';
import { PunchPlace, PunchTask } from '../pages/PunchFacts';
import { readPunchTime, type TimePunchSummary } from '../state';
import { PunchTime } from './PunchTime';
import { type PunchSection, toPunchSections } from './punchSections';
import { SvgOvernightIcon } from './SvgOvernightIcon';

/** What somebody worked: the punch that they have just ended, and those that belong to it. */
export function TimePunchList() {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const query = useTimeClockLocationGetMostRecentAndAssociatedTimePunchesQuery({ companyKey });
  return (
    <View style={styles.list}>
      <Answered query={query}>
        {(answer) => (
          <>
            <View style={readableWidth}>
              {answer.mostRecentPunch?.assignmentAbbreviation && (
                <Assignment punch={answer.mostRecentPunch} />
              )}
              <View style={styles.row}>
                <DozaraText style={styles.label}>In</DozaraText>
                <DozaraText style={styles.label}>Out</DozaraText>
              </View>
            </View>
            <PageScroll>
              {missingRows(countGaps(answer.associatedTimePunchResults).missing, 'time punch')}
              {toPunchSections(answer).map((section) => (
                <Section key={section[0].startDate} section={section} />
              ))}
            </PageScroll>
          </>
        )}
      </Answered>
    </View>
  );
}

function Assignment({ punch }: { punch: TimePunchSummary }) {
  const { assignmentAbbreviation, assignmentTextColor, assignmentBackgroundColor } = punch;
  const { formatColor } = scheduleFormatters;
  const color = formatColor(assignmentTextColor || '0');
  const backgroundColor = formatColor(assignmentBackgroundColor || 'fff');
  return (
    <DozaraText style={[styles.assignment, { color, backgroundColor }]}>
      {assignmentAbbreviation}
    </DozaraText>
  );
}

function Section({ section }: { section: PunchSection }) {
  const [{ timeTaskAbbreviation, timeTaskTextColor, timeTaskBackgroundColor, ...first }] = section;
  return (
    <View>
      <PunchTask
        backgroundColor={timeTaskBackgroundColor}
        name={timeTaskAbbreviation}
        textColor={timeTaskTextColor}
      />
      {first.locationAbbreviation ? (
        <View style={styles.row}>
          <PunchPlace name={first.locationAbbreviation} />
        </View>
      ) : null}
      {section.map((punch) => (
        <PunchRow key={punch.startDate} punch={punch} />
      ))}
    </View>
  );
}

function PunchRow({ punch: { startDate, endDate } }: { punch: TimePunchSummary }) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const isOvernight =
    startDate &&
    endDate &&
    !readPunchTime(startDate, company).isSameDayAs(readPunchTime(endDate, company));
  return (
    <View style={styles.row}>
      <PunchTime time={startDate} />
      {isOvernight ? (
        <SvgOvernightIcon height={16} style={styles.overnight} width={18} />
      ) : (
        <DozaraText>-</DozaraText>
      )}
      <PunchTime time={endDate} />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: appTheme.colors.muted[200] },
  assignment: { padding: 8, fontSize: 16, fontWeight: '600', textAlign: 'center' },
  label: { flex: 1, fontSize: 14, textAlign: 'center' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 32,
    ...lineBelow,
    backgroundColor: Colors.White,
  },
  overnight: { paddingVertical: 2 },
});
