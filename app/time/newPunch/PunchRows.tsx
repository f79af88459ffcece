import { countAll, type WithGaps } from 'app/foundation/records';
import { useThunkDispatch } from 'app/foundation/state';
import { appTheme, DozaraText, missingRows, TaskLabel } from 'app/kit';
import type { Position } from 'app/platform/location/location';
import { navigate } from 'app/session/navigation';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { AssignmentLabel } from '../pages/AssignmentLabel';
import { PunchPlace } from '../pages/PunchFacts';
import { TimeClockPageRow } from '../pages/TimeClockPageRow';
import { projectTimeTaskFromDto } from '../pages/timeClockHelpers';
import type { TimePunchClockInData } from '../state';
import { type Chosen, canBeAssigned, hasChoice } from './findChosen';

const MAX_TASK_LENGTH = 35;
const MAX_ASSIGNMENT_LENGTH = 38;

type PunchRowsProps = { offer: TimePunchClockInData; chosen: Chosen; position?: Position };

/** What a punch will be for, and the ways to change it where there is anything else to choose. */
export function PunchRows({ offer, chosen, position }: PunchRowsProps) {
  const { allLocations, timeTasks, assignments } = offer;
  const { location, task, assignment } = chosen;
  return (
    <>
      <PunchRow
        label="Location"
        offered={allLocations}
        picker="ClockInLocations"
        position={position}
      >
        {location && <PunchPlace name={location.locationName} />}
      </PunchRow>
      <PunchRow label="Time Task" offered={timeTasks} picker="ClockInTimeTasks" position={position}>
        {task && (
          <TaskLabel
            maxLength={MAX_TASK_LENGTH}
            showClockIcon
            task={projectTimeTaskFromDto(task)}
          />
        )}
      </PunchRow>
      {canBeAssigned(chosen) && (
        <PunchRow
          label="Assignment"
          offered={assignments}
          picker="ClockInAssignments"
          position={position}
        >
          {assignment && (
            <AssignmentLabel
              assignment={assignment}
              maxLength={MAX_ASSIGNMENT_LENGTH}
              offered={assignments}
            />
          )}
        </PunchRow>
      )}
    </>
  );
}

type PunchRowProps = {
  label: string;
  offered: WithGaps<unknown>;
  picker: 'ClockInLocations' | 'ClockInTimeTasks' | 'ClockInAssignments';
  position?: Position;
  /** What is chosen. */
  children: ReactNode;
};

function PunchRow({ label, offered, picker, position, children }: PunchRowProps) {
  const dispatch = useThunkDispatch();
  if (countAll(offered) === 0) return null;
  const canChange = hasChoice(offered);
  // The same numbers find the same answer, and nobody waits for it again.
  const params = {
    latitude: position?.latitude,
    longitude: position?.longitude,
    locationAccuracyInMeters: position?.accuracy,
  };
  return (
    <>
      <TimeClockPageRow
        disabled={!canChange}
        onPress={canChange ? () => dispatch(navigate(picker, { params })) : undefined}
        rowLabel={label}
        rowRightComponent={() => children || <DozaraText style={styles.none}>Select</DozaraText>}
        showRightIcon={canChange}
      />
      {missingRows(offered.missing, label.toLowerCase())}
    </>
  );
}

const styles = StyleSheet.create({ none: { color: appTheme.colors.muted[600], fontSize: 14 } });
