import { isDateText } from 'app/foundation/dates';
import {
  convertPascalCaseObjectToCamelCase,
  countGaps,
  type WithGaps,
} from 'app/foundation/records';
import type { AppThunk } from 'app/foundation/state';
import type { Position } from 'app/platform/location/location';
import { Api, getOwnAct } from 'app/session/server';
import type {
  ClockScheduleEntry,
  ClockTask,
  ServiceMoment,
  TimeClockNotePromptInfo,
  TimePunchKey,
} from '../state';

/** Questions of a single moment: nobody may be shown yesterday's answer. Whoever asks tells of a failure. */
type Question<Answer> = AppThunk<Promise<Answer>>;

type ListOf<Item> = { Data?: (Item | null)[] | null };

const isNamedTask = (task?: ClockTask | null) => task?.TaskKey && task.Abbreviation;

/** The service's time: the start of a punch that is made now. */
export const fetchDateTimeNow = (): Question<ServiceMoment> => async () => {
  const answer = await Api._getJson<{ DateTimeUtc: ServiceMoment }>('timeclock/now', ofCompany(), {
    expects: ['DateTimeUtc'],
  });
  return found(answer).DateTimeUtc;
};

export const fetchTimeClockTasks =
  (position?: Position): Question<WithGaps<ClockTask>> =>
  async () => {
    const params = { ...ofCompany(), ...positionFields(position) };
    const answer = await Api._getJson<ListOf<ClockTask>>('timeclock/tasks', params, {
      expects: 'record',
    });
    return countGaps(found(answer).Data, isNamedTask);
  };

/** The planned assignments that a punch for the task may belong to when it begins then. */
export const fetchTimeClockScheduleEntries =
  (taskKey: string, StartDateTime: ServiceMoment): Question<WithGaps<ClockScheduleEntry>> =>
  async () => {
    const answer = await Api._getJson<ListOf<ClockScheduleEntry>>(
      `timeclock/tasks/${encodeURIComponent(taskKey)}/entries`,
      { ...ofCompany(), StartDateTime },
      { expects: 'record' },
    );
    return countGaps(
      found(answer).Data,
      ({ ScheduleKey, Date: day, Task }) => ScheduleKey && isDateText(day) && isNamedTask(Task),
    );
  };

/** Whether the company lets people clock in from there. */
export const fetchGeoVerified =
  (position: Position): Question<boolean> =>
  async () => {
    const params = { ...ofCompany(), ...positionFields(position) };
    const answer = await Api._getJson<{ isGeoVerified: boolean }>('timeclock/geoverify', params, {
      expects: ['isGeoVerified'],
    });
    return found(answer).isGeoVerified;
  };

/** Whether the punch was so early or late that the company wants a note. */
export const fetchTimeClockNotePromptInfo =
  (IsClockIn: boolean, TimePunchEventKey: TimePunchKey = 0): Question<TimeClockNotePromptInfo> =>
  async () => {
    const answer = await Api._getJson(
      'timeclock/punches/gettimeclocknotepromptinfo',
      { ...ofCompany(), IsClockIn, TimePunchEventKey },
      { expects: 'record' },
    );
    return convertPascalCaseObjectToCamelCase<TimeClockNotePromptInfo>(found(answer) as object);
  };

/** As all calls about punches name it. */
export const positionFields = (position?: Position) => ({
  Latitude: position?.latitude,
  Longitude: position?.longitude,
  AccuracyInMeters: position?.accuracy,
});

const ofCompany = () => ({ CompanyKey: getOwnAct().companyKey });

/** A question without an answer has failed. */
function found<Answer>(answer: Answer | null): Answer {
  if (answer === null) throw new Error('The time clock gave no answer');
  return answer;
}
