import { Answered } from 'app/answers';
import { getLocalDateOnly } from 'app/foundation/dates';
import { countGaps } from 'app/foundation/records';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  ApiLoadSpinner,
  appTheme,
  BarButton,
  ButtonBar,
  DozaraText,
  FontAwesome5ProIconNames,
  missingRows,
  PageScroll,
  RowGuard,
} from 'app/kit';
import { ScheduleEntryListSectionHeader } from 'app/schedule';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { navigate } from 'app/session/navigation';
import { StyleSheet, View } from 'react-native';
import type { ScheduleChangeNotice } from '../../types';
import { NoticeText, sentence } from '../NoticeText';
import { noticePage } from '../noticePage';
import {
  type ScheduleChangesNotificationEntries,
  useNotificationsGetSchedChangesNotificationQuery,
} from './api';
import { ChangedEntry } from './ChangedEntry';
import { describeChanges, describeFurtherDays, getGroupedData } from './changedDays';

/** The days of somebody's schedule that were changed, with what they hold now. */
export const ScheduleChangesNotificationDetails = noticePage(ScheduleChanges);

function ScheduleChanges({ notice }: { notice: ScheduleChangeNotice }) {
  const dispatch = useThunkDispatch();
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const { StaffMemberScheduleChangesSnapshotKey: staffMemberScheduleChangesSnapshotKey } = notice;
  const query = useNotificationsGetSchedChangesNotificationQuery({
    companyKey,
    staffMemberScheduleChangesSnapshotKey,
  });
  if (query.isLoading) return <ApiLoadSpinner />;
  return (
    <>
      <Answered query={query}>
        {(changes) => <ChangedDays changes={changes} notice={notice} />}
      </Answered>
      <ButtonBar>
        <BarButton
          leftIconName={FontAwesome5ProIconNames.CalendarAlt}
          onPress={() => dispatch(navigate('Home'))}
          title="View My Schedule"
          variant="formControl"
        />
      </ButtonBar>
    </>
  );
}

type ChangedDaysProps = {
  changes: ScheduleChangesNotificationEntries;
  notice: ScheduleChangeNotice;
};

function ChangedDays({ changes, notice }: ChangedDaysProps) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const { title, summary } = describeChanges(changes, company);
  const { items, missing } = countGaps(changes.items);
  const furtherDays = describeFurtherDays(changes, company);
  return (
    <PageScroll>
      <NoticeText hasShortTime notice={notice} title={title}>
        <DozaraText {...sentence}>{summary}</DozaraText>
      </NoticeText>
      {missingRows(missing, 'assignment')}
      {getGroupedData(items, company).map(({ date, title, data }) => (
        <View key={date} style={styles.day}>
          <ScheduleEntryListSectionHeader day={getLocalDateOnly(date)} title={title} />
          {data.map((entry, index) => (
            <RowGuard key={date + index} of={entry}>
              <ChangedEntry company={company} entry={entry} tasks={changes.tasks} />
            </RowGuard>
          ))}
        </View>
      ))}
      {furtherDays && <DozaraText style={styles.furtherDays}>{furtherDays}</DozaraText>}
    </PageScroll>
  );
}

const { coolGray, darkText } = appTheme.colors;

const styles = StyleSheet.create({
  day: { borderBottomWidth: 1, borderBottomColor: coolGray[200] },
  furtherDays: { padding: 16, color: darkText, fontSize: 14 },
});
