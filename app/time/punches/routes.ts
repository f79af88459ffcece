import type { AppThunk } from 'app/foundation/state';
import type { ScheduleEntryDetail } from 'app/schedule/state';
import { navigate } from 'app/session/navigation';
import type { TimePunchKey } from '../state';
import type { ManagedTimePunch } from './managedPunches';

/** An assignment. Where it has thresholds, whoever comes or leaves further off has to say why. */
export type PunchedEntry = ScheduleEntryDetail & {
  /** In minutes. */
  TimeClockNoteThresholds?: {
    EarlyClockInThreshold?: number;
    LateClockInThreshold?: number;
    EarlyClockOutThreshold?: number;
    LateClockOutThreshold?: number;
  };
};

type FromRoute = 'Home' | 'Schedule' | 'NotificationCenter';

export interface PunchListParams {
  scheduleEntry: PunchedEntry;
  /** How the name of the list begins in the stack that it is in. */
  fromRoute: FromRoute;
  /** The editor has just come back. */
  isSaveSuccessful?: boolean;
}

/** Without any key of the punch it is a missing one, or one to be added. */
export interface EditTimePunchParams extends PunchListParams {
  timePunchRequestKey?: number | string;
  timePunchEventKey?: TimePunchKey;
  timePunchTaskKey?: string;
  scheduleEntryKey: string;
  isTimePunchAttestationEnabled?: boolean;
  isAdd?: boolean;
}

declare module 'app/session/place' {
  interface RouteParams {
    [name: `${string}ManageTimePunches`]: PunchListParams;
    EditTimePunch: EditTimePunchParams;
  }
}

/** No punch: one is to be added. */
export function navToTimePunchEdit(
  { scheduleEntry, fromRoute }: PunchListParams,
  punch?: ManagedTimePunch,
): AppThunk<unknown> {
  const params: EditTimePunchParams = {
    scheduleEntry,
    fromRoute,
    scheduleEntryKey: scheduleEntry.ScheduleKey ?? '',
    isTimePunchAttestationEnabled: scheduleEntry.IsTimePunchAttestationEnabled,
    timePunchRequestKey: punch?.TimePunchEventRequestKey,
    timePunchEventKey: punch?.TimePunchEventKey,
    timePunchTaskKey: punch?.TimePunchTask?.TaskKey,
    isAdd: punch === undefined,
  };
  return navigate('EditTimePunch', { params });
}

/** Back from the editor. */
export const navToPunchList = (
  { scheduleEntry, fromRoute }: PunchListParams,
  isSaveSuccessful: boolean,
): AppThunk<unknown> =>
  navigate(`${fromRoute}ManageTimePunches`, {
    params: { scheduleEntry, fromRoute, isSaveSuccessful },
  });
