import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { projectDetailItem } from 'app/schedule';
import { entryApi, type ScheduleEntryDetail } from 'app/schedule/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useWhenInFront } from 'app/session/navigation';
import { answerTo, getHttpStatus, type Outcome } from 'app/session/server';
import { useEffect, useMemo, useState } from 'react';
import type { AutoClockOutNotice } from '../types';

/** The assignment that was clocked out of. It's asked for at once, so that it's there when it's wanted. */
export function usePunchedEntry(notice: AutoClockOutNotice) {
  const dispatch = useThunkDispatch();
  const whenInFront = useWhenInFront();
  const [isAsking, setIsAsking] = useState(false);
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const args = useMemo(
    () => ({
      companyKey,
      scheduleEntryKey: notice.ScheduleEntryKey,
      staffMemberKey: notice.StaffMemberKey,
      taskKey: notice.TaskKey,
      date: notice.ScheduleEntryStartDate,
    }),
    [companyKey, notice],
  );
  const { initiate } = entryApi.endpoints.scheduleEntryDetails;

  useEffect(
    function askAhead() {
      const query = dispatch(initiate(args));
      return () => query.unsubscribe();
    },
    [dispatch, initiate, args],
  );

  /** Without an answer the assignment is gone. */
  async function withEntry(act: (outcome: Outcome<ScheduleEntryDetail | undefined>) => void) {
    setIsAsking(true);
    // The answer that is there or on its way, or another try after a failure.
    const entry = dispatch(initiate(args, { subscribe: false }))
      .unwrap()
      .then(
        (answer) => answer?.item && projectDetailItem(answer.item),
        (error) => {
          if (getHttpStatus(error) !== 404) throw error;
          return undefined;
        },
      );
    const outcome = await answerTo(entry).finally(() => setIsAsking(false));
    whenInFront(() => act(outcome));
  }

  return { isAsking, withEntry };
}
