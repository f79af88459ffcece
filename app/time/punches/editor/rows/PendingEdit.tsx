import { formatCompanyDate, formatCompanyTime } from 'app/foundation/dates';
import { useAppSelector } from 'app/foundation/state';
import { Colors, DozaraText } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import type { EditTimePunchEvent } from 'app/time/state';
import { StyleSheet } from 'react-native';
import {
  type ManagedTimePunch,
  useManageTimePunchGetManagedTimePunchesQuery,
} from '../../managedPunches';
import type { EditTimePunchParams } from '../../routes';

/** What was asked to have put right about this punch, and waits for approval. */
export function usePendingEdit(
  { isAdd, scheduleEntry }: EditTimePunchParams,
  { timePunchEventRequestKey: requestKey }: EditTimePunchEvent,
): ManagedTimePunch | undefined {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const { currentData } = useManageTimePunchGetManagedTimePunchesQuery(
    {
      companyKey,
      scheduleKey: scheduleEntry.ScheduleKey ?? '',
      staffMemberKey: scheduleEntry.StaffMember.StaffMemberKey,
    },
    { skip: isAdd || !requestKey },
  );
  return currentData?.items.find((punch) => punch.TimePunchEventRequestKey === requestKey);
}

export function PendingEdit({ request }: { request: ManagedTimePunch }) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const { CreatedDateTimeLocal: created } = request;
  return (
    <DozaraText style={styles.pending}>
      Pending Edit:{' '}
      <DozaraText style={styles.date}>
        {formatCompanyDate(created, company)}, {formatCompanyTime(created, company)}
      </DozaraText>
    </DozaraText>
  );
}

const styles = StyleSheet.create({
  pending: { padding: 12, backgroundColor: Colors.PendingRequestYellow },
  date: { fontSize: 12, fontStyle: 'italic' },
});
