import { useKeptFresh } from 'app/answers';
import { CONNECTION_NOTICE_GONE_EVENT, useEventListener } from 'app/foundation/appEvents';
import { useAppSelector } from 'app/foundation/state';
import { getScheduleContextDate } from 'app/schedule/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useMemo, useState } from 'react';
import {
  type ScheduleStaffTarget,
  useScheduleStaffTargetsListScheduleStaffTargetPeriodsQuery,
} from './api';
import { findPeriod, getDayToShow, type PeriodRange, widenRange } from './targetPeriods';

/** The period of the day that the schedule shows, and the days that lead to those beside it. */
export function useTargetPeriods(target: ScheduleStaffTarget) {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const day = useAppSelector(getScheduleContextDate);
  const [asked, setAsked] = useState<PeriodRange>();
  const range = widenRange(asked, day, target);
  if (range !== asked) setAsked(range);

  const query = useScheduleStaffTargetsListScheduleStaffTargetPeriodsQuery({
    companyKey,
    staffTargetKey: target.scheduleStaffTargetKey,
    startDate: range.startDay.formatAsYearMonthDay(),
    endDate: range.endDay.formatAsYearMonthDay(),
  });
  useKeptFresh(query);
  useEventListener(CONNECTION_NOTICE_GONE_EVENT, () => {
    if (query.isError) query.refetch();
  });

  // What is known stays while more is asked for.
  const { data: periods } = query;
  const position = periods ? findPeriod(periods, day) : -1;
  const found = useMemo(() => {
    if (!periods || position < 0) return undefined;
    return {
      period: periods[position],
      previousDay: getDayToShow(periods, position - 1),
      nextDay: getDayToShow(periods, position + 1),
    };
  }, [periods, position]);
  return { query, ...found };
}
