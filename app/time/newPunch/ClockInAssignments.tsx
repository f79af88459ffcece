import type { Choice } from 'app/answers';
import { AssignmentLabel } from '../pages/AssignmentLabel';
import { clockPageOptions } from '../pages/clockPageOptions';
import type { ClockAssignment, TimePunchClockInData } from '../state';
import { ClockPicker, type ClockPickerRoute } from './ClockPicker';

/** The assignment that a punch belongs to. */
export function ClockInPageAssignments({ route }: ClockPickerRoute) {
  return (
    <ClockPicker
      describe={describeAssignment}
      field="selectedScheduleEntryKey"
      listItems={listAssignments}
      noun="Assignment"
      renderContent={renderAssignment}
      route={route}
      title="ALL ASSIGNMENTS"
    />
  );
}

ClockInPageAssignments.navigationOptions = clockPageOptions('Select Assignment');

const listAssignments = ({ assignments }: TimePunchClockInData) => assignments;

const describeAssignment = ({ scheduleEntryKey, abbreviation }: ClockAssignment): Choice => ({
  key: scheduleEntryKey,
  abbreviation,
  name: abbreviation,
  testId: `TimeClock:Assignment:${scheduleEntryKey}`,
});

const renderAssignment = (assignment: ClockAssignment) => (
  <AssignmentLabel assignment={assignment} />
);
