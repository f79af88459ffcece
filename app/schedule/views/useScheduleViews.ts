import { skipToken } from '@reduxjs/toolkit/query';
import { useAppSelector } from 'app/foundation/state';
import { useScheduleGetScheduleViewsByUserQuery } from '../data/api';
import { getScheduleViewsQuery } from '../state/homeScheduleSelectors';

/** Keeps the schedules loaded that a person may have on Home; `getAllScheduleViews` has them. */
export function useScheduleViews() {
  return useScheduleGetScheduleViewsByUserQuery(useAppSelector(getScheduleViewsQuery) ?? skipToken);
}
