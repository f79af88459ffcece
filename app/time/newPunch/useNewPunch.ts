import { skipToken } from '@reduxjs/toolkit/query';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getPosition, type Position } from 'app/platform/location/location';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useCallback, useEffect, useState } from 'react';
import { clockInDataArgs, useTimeClockLocationFetchTimePunchClockInDataQuery } from '../api';
import { fetchDateTimeNow } from '../punching/clockQuestions';
import type { ServiceMoment } from '../state';

/** What a page has to know before a punch can be made on it. Each opening of the page asks anew. */
export function useNewPunch() {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const whereabouts = usePositionOnce();
  const position = whereabouts?.position;
  const offer = useTimeClockLocationFetchTimePunchClockInDataQuery(
    whereabouts ? clockInDataArgs(companyKey, position) : skipToken,
  );
  return { position, offer, start: useServiceTime() };
}

/** The phone answers once; where it can't tell, the service decides without. */
function usePositionOnce(): { position?: Position } | undefined {
  const [whereabouts, setWhereabouts] = useState<{ position?: Position }>();
  useEffect(function locateOnce() {
    let isOpen = true;
    getPosition().then((answer) => {
      if (isOpen) setWhereabouts('position' in answer ? { position: answer.position } : {});
    });
    return () => {
      isOpen = false;
    };
  }, []);
  return whereabouts;
}

/** The start of the punch. Only the answer to this very page counts: an older one would date it too early. */
function useServiceTime() {
  const dispatch = useThunkDispatch();
  const [{ time, error }, setAnswer] = useState<{ time?: ServiceMoment; error?: unknown }>({});
  const ask = useCallback(() => {
    setAnswer({});
    return dispatch(fetchDateTimeNow()).then(
      (answer) => setAnswer({ time: answer }),
      (reason) => setAnswer({ error: reason }),
    );
  }, [dispatch]);
  useEffect(() => void ask(), [ask]);
  return { time, error, retry: ask };
}
