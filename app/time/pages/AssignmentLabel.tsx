import { skipToken } from '@reduxjs/toolkit/query';
import { DozaraDate } from 'app/foundation/dates';
import { findOnly, type WithGaps } from 'app/foundation/records';
import { useAppSelector } from 'app/foundation/state';
import { scheduleFormatters, TaskLabel } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useTimeClockAssignmentTimesQuery } from '../api';
import { type ClockAssignment, getSelectedKeys } from '../state';
import { projectTimeTaskFromDto } from './timeClockHelpers';

type AssignmentLabelProps = {
  assignment: ClockAssignment;
  /** Left out where people choose: then there are others. */
  offered?: WithGaps<ClockAssignment>;
  maxLength?: number;
};

/** Last night's shift and tonight's look the same: one of several says when it is. */
export function AssignmentLabel({ assignment, offered, maxLength }: AssignmentLabelProps) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const taskKey = useAppSelector((state) => getSelectedKeys(state, 'clockIn')).selectedTaskKey;
  const { data: entries = [] } = useTimeClockAssignmentTimesQuery(
    taskKey && !(offered && findOnly(offered))
      ? { companyKey: company.CompanyKey, taskKey }
      : skipToken,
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
