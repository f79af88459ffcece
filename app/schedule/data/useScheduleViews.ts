import { skipToken } from '@reduxjs/toolkit/query';
import { useAppSelector } from 'app/foundation/state';
import { getScheduleViewsQuery } from '../state/homeScheduleSelectors';
import { useScheduleGetScheduleViewsByUserQuery } from './api';

/** Keeps the schedules loaded that a person may have on Home; `getAllScheduleViews` has them. */
export function useScheduleViews() {
  return useScheduleGetScheduleViewsByUserQuery(useAppSelector(getScheduleViewsQuery) ?? skipToken);
}
