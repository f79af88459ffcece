import { AFRESH } from 'app/foundation/emptySplitApi';
import type { AppThunk } from 'app/foundation/state';
import { getSelectedCompanyKey, getSelectedCompanyOrThrow } from 'app/session/companies';
import { Api, type Outcome, outcomeOf } from 'app/session/server';
import { refreshTimeClockData } from 'app/time/api';
import type { WallText } from 'app/time/state';
import { isRequest } from '../../list/groupPunches';
import {
  type ManagedPunchesArgs,
  type ManagedTimePunch,
  managedPunchesApi,
} from '../../managedPunches';
import type { PunchedEntry } from '../../routes';
import type { DstValidationErrors } from './askForDst';
import type { PunchBody } from './toPunchBody';
import { wasSaved } from './wasSaved';

interface TimePunchSaveResult {
  Status: string;
  Errors?: string[] | null;
  DstValidationErrors?: DstValidationErrors | null;
}

/** A punch that may have been saved: nobody has heard. */
export interface UnsureSave {
  body: PunchBody;
  before?: readonly ManagedTimePunch[];
}

type SaveEnd = Outcome & {
  /** Refused until the person says which of two equal times is meant. */
  ambiguous?: DstValidationErrors;
  /** Refused because the punch, open when its editing began, has ended at that time since. */
  ended?: WallText;
  /** Before another try, `findSaved` has to look for it. */
  unsure?: UnsureSave;
};

const { manageTimePunchGetManagedTimePunches: managedPunches } = managedPunchesApi.endpoints;

export const savePunch =
  (body: PunchBody, entry: PunchedEntry): AppThunk<Promise<SaveEnd>> =>
  async (dispatch) => {
    // As a rule the list is there already, below the editor.
    const known = managedPunches.initiate(argsOf(body.CompanyKey, entry), { subscribe: false });
    const old = await dispatch(known)
      .unwrap()
      .catch(() => undefined);
    const now = await dispatch(fetchPunches(body.CompanyKey, entry)).catch(() => undefined);
    const before = now ?? old;
    const ended = findEndSince(body, before);
    if (ended) return { end: 'refused', reason: ENDED, ended };

    const unsure = { body, before };
    let ambiguous: DstValidationErrors | undefined;
    const call = () =>
      Api._postJson<TimePunchSaveResult>('manageTimePunches/modifyTimePunch', body, {
        expects: ['Status'],
      });
    const outcome = await outcomeOf(call, {
      refusalIn(answer) {
        if (answer?.Status === 'Success') return undefined;
        ambiguous = answer?.DstValidationErrors ?? undefined;
        return answer?.Errors?.join('\n') || NOT_SAVED;
      },
      wasDone: () => dispatch(findSaved(unsure, entry)),
    });
    dispatch(refreshTimeClockData());
    return { ...outcome, ambiguous, unsure: outcome.end === 'unknown' ? unsure : undefined };
  };

/** An open punch is sent as one without an end, which would take away that of a clock-out made meanwhile. */
const findEndSince = (body: PunchBody, punches: readonly ManagedTimePunch[] = []) =>
  body.EffectiveEndDateTimeLocal || body.TimePunchEventKey === undefined
    ? undefined
    : punches.find(
        (punch) => punch.TimePunchEventKey === body.TimePunchEventKey && !isRequest(punch),
      )?.EffectiveEndDateTimeLocal;

const ENDED =
  'This time punch has ended since you opened it. Please check its end, and submit it again.';
const NOT_SAVED = 'Your time punch was not saved. Please try again.';

/** Asks the service whether it has the punch after all. Rejects when it can't be asked. */
export const findSaved =
  ({ body, before }: UnsureSave, entry: PunchedEntry): AppThunk<Promise<boolean | undefined>> =>
  async (dispatch) => {
    const now = await dispatch(fetchPunches(body.CompanyKey, entry));
    return now && wasSaved(body, before, now);
  };

/** Takes back what was asked to have put right. */
export const discardTimePunchEdits =
  (entry: PunchedEntry, TimePunchEventRequestKey?: number | string): AppThunk<Promise<Outcome>> =>
  async (dispatch, getState) => {
    const { CompanyKey } = getSelectedCompanyOrThrow(getState());
    const body = { scheduleEntryKey: entry.ScheduleKey, CompanyKey, TimePunchEventRequestKey };
    const call = () => Api._postJson<{ Success?: boolean }>('manageTimePunches/discardEdits', body);
    const outcome = await outcomeOf(call, {
      refusalIn: (answer) => (answer?.Success ? undefined : NOT_DISCARDED),
      async wasDone() {
        const punches = await dispatch(fetchPunches(CompanyKey, entry));
        return punches?.every((one) => one.TimePunchEventRequestKey !== TimePunchEventRequestKey);
      },
    });
    dispatch(refreshTimeClockData());
    return outcome;
  };

const NOT_DISCARDED = 'Your edit was not discarded. Please try again.';

/** As the service has them now. Undefined: another company is open, and nobody can ask. */
const fetchPunches =
  (
    companyKey: string,
    entry: PunchedEntry,
  ): AppThunk<Promise<readonly ManagedTimePunch[] | undefined>> =>
  async (dispatch, getState) => {
    if (getSelectedCompanyKey(getState()) !== companyKey) return undefined;
    return dispatch(managedPunches.initiate(argsOf(companyKey, entry), AFRESH)).unwrap();
  };

const argsOf = (companyKey: string, entry: PunchedEntry): ManagedPunchesArgs => ({
  companyKey,
  scheduleKey: entry.ScheduleKey ?? '',
  staffMemberKey: entry.StaffMember.StaffMemberKey,
});
