import { useThunkDispatch } from 'app/foundation/state';
import { TaskLabel } from 'app/kit';
import type { Position } from 'app/platform/location/location';
import { navigate } from 'app/session/navigation';
import type { ReactNode } from 'react';
import { PunchPlace } from '../pages/PunchFacts';
import { TimeClockPageRow } from '../pages/TimeClockPageRow';
import { projectTimeTaskFromDto } from '../pages/timeClockHelpers';
import type { TimePunchClockInData } from '../state';
import type { Chosen } from './findChosen';

const MAX_TASK_LENGTH = 35;
const MAX_ASSIGNMENT_LENGTH = 38;

type PunchRowsProps = { offer: TimePunchClockInData; chosen: Chosen; position?: Position };

/** What a punch will be for, and the ways to change it where there is anything else to choose. */
export function PunchRows({ offer, chosen, position }: PunchRowsProps) {
  const { allLocations, timeTasks, assignments } = offer;
  const { location, task, assignment } = chosen;
  return (
    <>
      {allLocations && location && (
        <PunchRow
          count={allLocations.length}
          label="Location"
          picker="ClockInLocations"
          position={position}
        >
          <PunchPlace name={location.locationName} />
        </PunchRow>
      )}
      {task && (
        <PunchRow
          count={timeTasks?.length}
          label="Time Task"
          picker="ClockInTimeTasks"
          position={position}
        >
          <TaskLabel
            maxLength={MAX_TASK_LENGTH}
            showClockIcon
            task={projectTimeTaskFromDto(task)}
          />
        </PunchRow>
      )}
      {assignment && !task?.isIneligibleForAssociation && (
        <PunchRow
          count={assignments?.length}
          label="Assignment"
          picker="ClockInAssignments"
          position={position}
        >
          <TaskLabel maxLength={MAX_ASSIGNMENT_LENGTH} task={projectTimeTaskFromDto(assignment)} />
        </PunchRow>
      )}
    </>
  );
}

type PunchRowProps = {
  label: string;
  /** How many there are to choose from. */
  count?: number;
  picker: 'ClockInLocations' | 'ClockInTimeTasks' | 'ClockInAssignments';
  position?: Position;
  children: ReactNode;
};

function PunchRow({ label, count = 0, picker, position, children }: PunchRowProps) {
  const dispatch = useThunkDispatch();
  const hasChoice = count > 1;
  // The same numbers find the same answer, and nobody waits for it again.
  const params = {
    latitude: position?.latitude,
    longitude: position?.longitude,
    locationAccuracyInMeters: position?.accuracy,
  };
  return (
    <TimeClockPageRow
      disabled={!hasChoice}
      onPress={hasChoice ? () => dispatch(navigate(picker, { params })) : undefined}
      rowLabel={label}
      rowRightComponent={() => children}
      showRightIcon={hasChoice}
    />
  );
}
