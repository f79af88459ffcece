import type { AppThunk } from 'app/foundation/state';
import type { Position } from 'app/platform/location/location';
import { getSelectedCompanyKey, getSelectedCompanyOrThrow } from 'app/session/companies';
import { Api, askAfresh, type Outcome, outcomeOf, outcomeOfRepeatable } from 'app/session/server';
import {
  fetchCurrentTimePunch,
  refreshTimeClockData,
  showCurrentTimePunch,
  timeClockApi,
} from '../api';
import {
  type AttestationMessageKey,
  type CurrentTimePunch,
  type CurrentTimePunchWithLocation,
  getPunchOnItsWay,
  type MealBreakOverride,
  type NewPunch,
  type PunchAct,
  type TimePunchKey,
  type Whereabouts,
} from '../state';
import { positionFields } from './clockQuestions';
import { steadyHand } from './steadyHand';

/** Undefined: another punch is on its way, so this one was never sent and there is nothing to tell. */
type Punching<Answer = unknown> = AppThunk<Promise<Outcome<Answer> | undefined>>;

const isOpen = (punch: CurrentTimePunch | null) => punch !== null && !punch.HasError;

/** When it is done, `answer` is the new punch. */
export const clockIn = (punch: NewPunch, { position, failure }: Partial<Whereabouts> = {}) =>
  send<CurrentTimePunch>('clockIn', async (companyKey, dispatch) => {
    const body = {
      CompanyKey: companyKey,
      TaskKey: punch.taskKey,
      ScheduleKey: punch.scheduleKey,
      StartDateTime: punch.startDateTime,
      ...positionFields(position),
      ClockInErrorCode: failure,
      LocationKey: punch.locationKey,
    };
    const call = () =>
      Api._postJson<CurrentTimePunch>('timeclock/punches/clockin', body, {
        expects: ['StartDateTime'],
      });
    let found: CurrentTimePunch | null = null;
    const outcome = await outcomeOf(call, {
      refusalIn: (answer) => (answer?.HasError ? describePunchErrors(answer) : undefined),
      async wasDone() {
        found = await dispatch(fetchCurrentTimePunch(companyKey));
        return isOpen(found);
      },
    });
    if (outcome.end !== 'done') return outcome;
    const answer = outcome.answer ?? found ?? undefined;
    if (answer) dispatch(showCurrentTimePunch(companyKey, answer));
    return { end: 'done', answer };
  });

/** Ends the open punch at the moment at which the service hears of it. */
export const clockOut = (
  { position, failure }: Partial<Whereabouts> = {},
  /** As far as it is known. */
  punch?: CurrentTimePunch | null,
) =>
  send('clockOut', async (companyKey, dispatch) => {
    const body = {
      CompanyKey: companyKey,
      ...positionFields(position),
      ClockOutErrorCode: failure,
    };
    const fetchOpen = () => dispatch(fetchCurrentTimePunch(companyKey));
    const outcome = await outcomeOf(() => Api._postJson('timeclock/punches/clockout', body), {
      wasDone: async () => !isOpen(await fetchOpen()),
    });
    if (outcome.end !== 'done') return outcome;
    // The answer says no more than "OK", as failing services do, too: nobody may go home on the clock.
    const left = await fetchOpen().catch(() => null);
    const isSame = !punch || left?.TimePunchEventKey === punch.TimePunchEventKey;
    if (isOpen(left) && isSame) return { end: 'refused', reason: NOT_SAVED };
    dispatch(showCurrentTimePunch(companyKey, left));
    return outcome;
  });

/** Moves the open punch to another task, place or assignment, without clocking out. */
export const transfer = (punch: NewPunch, position?: Position) =>
  send('transfer', async (companyKey, dispatch) => {
    const { timeClockTransfer } = transferApi.endpoints;
    const mobileClockTransferRequest = {
      companyKey,
      taskKey: punch.taskKey,
      startDateTime: punch.startDateTime,
      scheduleKey: punch.scheduleKey,
      latitude: position?.latitude,
      longitude: position?.longitude,
      accuracyInMeters: position?.accuracy,
      locationKey: punch.locationKey,
    };
    return outcomeOf(
      () => dispatch(timeClockTransfer.initiate({ mobileClockTransferRequest })).unwrap(),
      {
        refusalIn: (answer) => (answer?.HasError ? NOT_SAVED : undefined),
        wasDone: () => dispatch(isTransferredTo(punch, companyKey)),
      },
    );
  });

/** Whether the open punch is for that by now, as the service has it. */
export const isTransferredTo =
  (wanted: NewPunch, companyKey: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const current = timeClockApi.endpoints.timeClockLocationFetchCurrentTimePunch;
    return isPunchOf(wanted, await dispatch(askAfresh(current, { companyKey })));
  };

const isPunchOf = (wanted: NewPunch, punch: CurrentTimePunchWithLocation | null) =>
  punch !== null &&
  punch.task.taskKey === wanted.taskKey &&
  punch.location?.locationKey === wanted.locationKey &&
  // Not every task can be tied to an assignment: the service may have dropped it.
  (!punch.scheduleEntry || punch.scheduleEntry.scheduleKey === wanted.scheduleKey);

interface TransferRequest {
  companyKey: string;
  taskKey: string;
  startDateTime: string;
  scheduleKey?: string;
  latitude?: number;
  longitude?: number;
  accuracyInMeters?: number;
  locationKey?: string;
}

const transferApi = timeClockApi.injectEndpoints({
  endpoints: (build) => ({
    timeClockTransfer: build.mutation<
      { HasError?: boolean } | null,
      { mobileClockTransferRequest: TransferRequest }
    >({
      query: ({ mobileClockTransferRequest: body }) => ({
        url: '/timeclock/punches/transfer',
        method: 'POST',
        body,
      }),
      extraOptions: { failureToldBy: 'caller', expects: { nullOr: ['HasError'] } },
    }),
  }),
  overrideExisting: false,
});

let lastId = 0;

/** One punch at a time, from wherever it is sent: a second tap sends nothing. */
function send<Answer = unknown>(
  act: PunchAct,
  call: (companyKey: string, dispatch: Parameters<AppThunk>[0]) => Promise<Outcome<Answer>>,
): Punching<Answer> {
  return async (dispatch, getState) => {
    if (getPunchOnItsWay(getState())) return undefined;
    const { CompanyKey } = getSelectedCompanyOrThrow(getState());
    const id = ++lastId;
    dispatch({ type: 'PUNCH_SENT', payload: { act, id } });
    try {
      const outcome = await call(CompanyKey, dispatch);
      if (outcome.end === 'done') steadyHand.await();
      return outcome;
    } finally {
      dispatch({ type: 'PUNCH_ANSWERED', payload: { id } });
      dispatch(refreshTimeClockData());
    }
  };
}

const NOT_SAVED = 'Your time punch was not saved. Please try again.';

export const describePunchErrors = ({ Errors }: CurrentTimePunch): string =>
  Errors?.GeoVerification?.join('\n') || NOT_SAVED;

/** The person confirms the hours of a punch. Confirmed twice, they are confirmed all the same. */
export const attestToTimePunch = (
  companyKey: string,
  AttestationMessageKey: AttestationMessageKey,
  TimePunchEventKey: TimePunchKey,
  MealBreakOverrideKey?: MealBreakOverride['key'],
) =>
  addToPunch('attestToTimePunch', companyKey, {
    AttestationMessageKey,
    TimePunchEventKey,
    MealBreakOverrideKey,
  });

/** A punch has one note for each of its ends: the same text sent again changes nothing. */
export const saveTimeClockNote = (
  companyKey: string,
  IsClockIn: boolean,
  TimePunchEventKey: TimePunchKey,
  Note: string,
) => addToPunch('timeclocksavenote', companyKey, { TimePunchEventKey, Note, IsClockIn });

/** Whoever is asked may answer when another company is open: it belongs to the one with the punch. */
const addToPunch =
  (call: string, CompanyKey: string, words: object): AppThunk<Promise<Outcome>> =>
  (_dispatch, getState) => {
    const isOpen = getSelectedCompanyKey(getState()) === CompanyKey;
    const overrideCompanyKey = isOpen ? undefined : CompanyKey;
    return outcomeOfRepeatable(() =>
      Api._postJson(`timeclock/punches/${call}`, { CompanyKey, ...words }, { overrideCompanyKey }),
    );
  };
