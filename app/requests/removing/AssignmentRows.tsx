import { buildFormattedTimespanAsParts, DozaraDate, withLastDay } from 'app/foundation/dates';
import { fullNameOf } from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import { StaffLabel, TaskLabel } from 'app/kit';
import type { ScheduleEntryDetail } from 'app/schedule/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { MakeGuidedRequestRow } from '../making/form/MakeGuidedRequestRow';

/** The shift that somebody wants to be taken off. */
export function AssignmentRows({ entry }: { entry: ScheduleEntryDetail }) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const { StaffMember, Task, Note, StartDateTimeLocal, EndDateTimeLocal } = entry;
  const day = new DozaraDate(entry.Date).formatAsDateForCompany(company);
  const { start, end } = buildFormattedTimespanAsParts(
    Task.ShowStartTime ? StartDateTimeLocal : undefined,
    Task.ShowEndTime ? EndDateTimeLocal : undefined,
    company.TimeFormat,
  );
  return (
    <>
      {/* Two people may share an abbreviation. */}
      <MakeGuidedRequestRow label="Staff" subLabel={fullNameOf(StaffMember)}>
        <StaffLabel isNamedBeside staff={StaffMember} />
      </MakeGuidedRequestRow>
      <MakeGuidedRequestRow label="Task" subLabel={Task.Name}>
        <TaskLabel isNamedBeside task={Task} />
      </MakeGuidedRequestRow>
      <MakeGuidedRequestRow label="Start Date">{day}</MakeGuidedRequestRow>
      <MakeGuidedRequestRow label="End Date">{day}</MakeGuidedRequestRow>
      {start && <MakeGuidedRequestRow label="Start Time">{start}</MakeGuidedRequestRow>}
      {end && (
        <MakeGuidedRequestRow label="End Time">
          {withLastDay(end, entry.Date, EndDateTimeLocal)}
        </MakeGuidedRequestRow>
      )}
      {Note && Note.length > 1 && <MakeGuidedRequestRow label="Assignment Notes" subLabel={Note} />}
    </>
  );
}
