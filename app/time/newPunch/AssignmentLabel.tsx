import { skipToken } from '@reduxjs/toolkit/query';
import { DozaraDate } from 'app/foundation/dates';
import { useAppSelector } from 'app/foundation/state';
import { scheduleFormatters, TaskLabel } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useTimeClockAssignmentTimesQuery } from '../api';
import { projectTimeTaskFromDto } from '../pages/timeClockHelpers';
import { type ClockAssignment, getSelectedKeys } from '../state';

type AssignmentLabelProps = {
  assignment: ClockAssignment;
  /** There are others. */
  isOneOfSeveral: boolean;
  maxLength?: number;
};

/** Last night's shift and tonight's look the same: one of several says when it is. */
export function AssignmentLabel({ assignment, isOneOfSeveral, maxLength }: AssignmentLabelProps) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const taskKey = useAppSelector((state) => getSelectedKeys(state, 'clockIn')).selectedTaskKey;
  const { data: entries = [] } = useTimeClockAssignmentTimesQuery(
    isOneOfSeveral && taskKey ? { companyKey: company.CompanyKey, taskKey } : skipToken,
  );
  const entry = entries.find(({ ScheduleKey }) => ScheduleKey === assignment.scheduleEntryKey);
  const day = entry && new DozaraDate(entry.Date).formatAsDateForCompany(company);
  const times = entry && scheduleFormatters.formatScheduleEntryTime(entry, '', company.TimeFormat);
  return (
    <TaskLabel
      maxLength={maxLength}
      task={projectTimeTaskFromDto(assignment)}
      time={[day, times].filter(Boolean).join(' ')}
    />
  );
}
