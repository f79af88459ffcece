import { tellFailure } from 'app/answers';
import { formatCompanyDate, formatCompanyTime } from 'app/foundation/dates';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { BarButton, Colors, DismissibleAlert, DozaraText } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useWhenInFront } from 'app/session/navigation';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { EditTimePunchEvent } from '../../state';
import {
  type ManagedTimePunch,
  useManageTimePunchGetManagedTimePunchesQuery,
} from '../managedPunches';
import { type EditTimePunchParams, navToPunchList } from '../routes';
import { discardTimePunchEdits } from './savePunch';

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
  return currentData?.find((punch) => punch.TimePunchEventRequestKey === requestKey);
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

type DiscardEditButtonProps = {
  params: EditTimePunchParams;
  request: ManagedTimePunch;
  disabled: boolean;
};

export function DiscardEditButton({ params, request, disabled }: DiscardEditButtonProps) {
  const dispatch = useThunkDispatch();
  const whenInFront = useWhenInFront();
  const isBusy = useRef(false);
  const [isSending, setIsSending] = useState(false);
  const { ScheduleKey: scheduleKey = '' } = params.scheduleEntry;

  async function discard() {
    if (isBusy.current) return;
    isBusy.current = true;
    try {
      if ((await DismissibleAlert.ask('Discard Edit', QUESTION, ANSWERS)) !== 'ok') return;
      setIsSending(true);
      const { TimePunchEventRequestKey: key } = request;
      const outcome = await dispatch(discardTimePunchEdits(scheduleKey, key ?? ''));
      if (outcome.end === 'done') whenInFront(() => dispatch(navToPunchList(params, false)));
      else tellFailure('Edit Not Discarded', outcome);
    } finally {
      isBusy.current = false;
      setIsSending(false);
    }
  }

  return (
    <BarButton
      colorScheme="danger"
      disabled={disabled}
      isLoading={isSending}
      onPress={discard}
      title="Discard Edit"
      variant="outline"
    />
  );
}

const QUESTION =
  'You are about to remove the edit for your time punch. \n\n Are you sure you want to do this?';
const ANSWERS = { okLabel: 'Proceed', cancelLabel: 'Go Back' };

const styles = StyleSheet.create({
  pending: { padding: 12, backgroundColor: Colors.PendingRequestYellow },
  date: { fontSize: 12, fontStyle: 'italic' },
});
