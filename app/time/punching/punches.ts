import type { AppThunk } from 'app/foundation/state';
import { doubtPosition, type Position } from 'app/platform/location/location';
import { isSameUser } from 'app/session/auth';
import { getSelectedCompanyKey } from 'app/session/companies';
import {
  type Act,
  Api,
  askAfresh,
  getOwnAct,
  type Outcome,
  outcomeOf,
  outcomeOfRepeatable,
  withItsNames,
} from 'app/session/server';
import {
  fetchCurrentTimePunch,
  readCurrentTimePunch,
  refreshTimeClockData,
  showCurrentTimePunch,
  timeClockApi,
} from '../api';
import type {
  AttestationMessageKey,
  CurrentTimePunch,
  CurrentTimePunchWithLocation,
  MealBreakOverride,
  NewPunch,
  PunchAct,
  TimePunchKey,
  Whereabouts,
} from '../state';
import { positionFields } from './clockQuestions';
import { steadyHand } from './steadyHand';

/** Undefined: another punch is on its way, so this one was never sent and there is nothing to tell. */
type Punching<Answer = unknown> = AppThunk<Promise<Outcome<Answer> | undefined>>;

const isOpen = (punch: CurrentTimePunch | null) => punch !== null && !punch.HasError;

/** One that the service holds something against may be from days ago. */
const isNew = (punch: CurrentTimePunch | null, before?: CurrentTimePunch | null) =>
  isOpen(punch) || (punch !== null && punch.TimePunchEventKey !== before?.TimePunchEventKey);

/** When it is done, `answer` is the new punch. */
export const clockIn = (punch: NewPunch, { position, failure }: Partial<Whereabouts> = {}) =>
  send<CurrentTimePunch>('clockIn', async (companyKey, dispatch, own) => {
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
    const before = dispatch(readCurrentTimePunch(companyKey));
    const fetchCurrent = () => dispatch(fetchCurrentTimePunch(companyKey));
    const outcome = await outcomeOf(
      call,
      {
        refusalIn: (answer) => (answer?.HasError ? describePunchErrors(answer) : undefined),
        wasDone: async () => isNew(await fetchCurrent(), before),
        once: `clock in at ${companyKey}`,
      },
      own,
    );
    if (outcome.end !== 'done') return outcome;
    const answer = outcome.answer ?? (await fetchCurrent().catch(() => null)) ?? undefined;
    if (answer?.HasError) {
      return { end: 'refused', reason: withItsNames(own, describePunchErrors(answer)) };
    }
    if (answer) dispatch(showCurrentTimePunch(companyKey, answer));
    return { end: 'done', answer };
  });

/** Ends the open punch at the moment at which the service hears of it. */
export const clockOut = (
  { position, failure }: Partial<Whereabouts> = {},
  /** As far as it is known. */
  punch?: CurrentTimePunch | null,
) =>
  send('clockOut', async (companyKey, dispatch, own) => {
    const body = {
      CompanyKey: companyKey,
      ...positionFields(position),
      ClockOutErrorCode: failure,
    };
    const fetchOpen = () => dispatch(fetchCurrentTimePunch(companyKey));
    const outcome = await outcomeOf(
      () => Api._postJson('timeclock/punches/clockout', body),
      {
        ends: `clock out at ${companyKey}`,
        wasDone: async () => !isOpen(await fetchOpen()),
      },
      own,
    );
    if (outcome.end !== 'done') return outcome;
    // The answer says no more than "OK", as failing services do, too: nobody may go home on the clock.
    const left = await fetchOpen().catch(() => null);
    const isSame = !punch || left?.TimePunchEventKey === punch.TimePunchEventKey;
    if (isOpen(left) && isSame) return { end: 'refused', reason: withItsNames(own, NOT_SAVED) };
    dispatch(showCurrentTimePunch(companyKey, left));
    return outcome;
  });

/** Moves the open punch to another task, place or assignment, without clocking out. */
export const transfer = (punch: NewPunch, position?: Position) =>
  send('transfer', async (companyKey, dispatch, own) => {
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
        once: `transfer ${companyKey} ${punch.taskKey} ${punch.locationKey} ${punch.scheduleKey}`,
      },
      own,
    );
  });

/** Whether the open punch is for that by now, as the service has it. */
const isTransferredTo =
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
      extraOptions: { failureToldBy: 'caller', expects: { nullOr: 'record' } },
    }),
  }),
  overrideExisting: false,
});

let lastId = 0;
/** Punches on their way, by company: once one is left, the store has forgotten its own. */
const onTheirWay = new Map<string, Act>();

/** One punch at a time, from wherever it is sent: a second tap sends nothing. */
function send<Answer = unknown>(
  act: PunchAct,
  call: (
    companyKey: string,
    dispatch: Parameters<AppThunk>[0],
    own: Act,
  ) => Promise<Outcome<Answer>>,
): Punching<Answer> {
  return async (dispatch, getState) => {
    const own = getOwnAct();
    const { companyKey = '' } = own;
    const earlier = onTheirWay.get(companyKey);
    if (earlier && isSameUser(earlier.idToken, own.idToken)) return undefined;
    onTheirWay.set(companyKey, own);
    const id = ++lastId;
    const isInView = getSelectedCompanyKey(getState()) === companyKey;
    if (isInView) dispatch({ type: 'PUNCH_SENT', payload: { act, id } });
    try {
      const outcome = await call(companyKey, dispatch, own);
      if (outcome.end === 'done') steadyHand.await();
      if (outcome.end === 'refused') doubtPosition();
      return outcome;
    } finally {
      if (onTheirWay.get(companyKey) === own) onTheirWay.delete(companyKey);
      dispatch({ type: 'PUNCH_ANSWERED', payload: { id } });
      dispatch(refreshTimeClockData());
    }
  };
}

const NOT_SAVED = 'Your time punch was not saved. Please try again.';

const describePunchErrors = ({ Errors }: CurrentTimePunch): string =>
  Errors?.GeoVerification?.join('\n') || NOT_SAVED;

/** The person confirms the hours of a punch. Confirmed twice, they are confirmed all the same. */
export const attestToTimePunch = (
  AttestationMessageKey: AttestationMessageKey | null,
  TimePunchEventKey: TimePunchKey,
  MealBreakOverrideKey?: MealBreakOverride['key'],
) =>
  addToPunch('attestToTimePunch', {
    AttestationMessageKey,
    TimePunchEventKey,
    MealBreakOverrideKey,
  });

/** A punch has one note for each of its ends: the same text sent again changes nothing. */
export const saveTimeClockNote = (
  IsClockIn: boolean,
  TimePunchEventKey: TimePunchKey,
  Note: string,
) => addToPunch('timeclocksavenote', { TimePunchEventKey, Note, IsClockIn });

const addToPunch =
  (call: string, words: object): AppThunk<Promise<Outcome>> =>
  () => {
    const { companyKey: CompanyKey } = getOwnAct();
    return outcomeOfRepeatable(() =>
      Api._postJson(`timeclock/punches/${call}`, { CompanyKey, ...words }),
    );
  };
