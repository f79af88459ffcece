import type { AppThunk } from 'app/foundation/state';
import { getSelectedCompanyKey } from 'app/session/companies';
import { Api, type Outcome, outcomeOf } from 'app/session/server';
import { refreshTimeClockData } from '../../api';
import {
  type ManagedPunchesArgs,
  type ManagedTimePunch,
  managedPunchesApi,
} from '../managedPunches';
import type { PunchedEntry } from '../routes';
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

export type SaveEnd = Outcome & {
  /** Refused until the person says which of two equal times is meant. */
  ambiguous?: DstValidationErrors;
  /** Before another try, `findSaved` has to look for it. */
  unsure?: UnsureSave;
};

const { manageTimePunchGetManagedTimePunches: managedPunches } = managedPunchesApi.endpoints;

export const savePunch =
  (body: PunchBody, entry: PunchedEntry): AppThunk<Promise<SaveEnd>> =>
  async (dispatch) => {
    // As a rule the list is there already, below the editor.
    const list = managedPunches.initiate(argsOf(body, entry), { subscribe: false });
    const before = await dispatch(list)
      .unwrap()
      .catch(() => undefined);
    const unsure = { body, before };
    let ambiguous: DstValidationErrors | undefined;
    const call = Api._postJson<TimePunchSaveResult>('manageTimePunches/modifyTimePunch', body, {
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

const NOT_SAVED = 'Your time punch was not saved. Please try again.';

/** Asks the service whether it has the punch after all. Rejects when it can't be asked. */
export const findSaved =
  ({ body, before }: UnsureSave, entry: PunchedEntry): AppThunk<Promise<boolean | undefined>> =>
  async (dispatch, getState) => {
    if (getSelectedCompanyKey(getState()) !== body.CompanyKey) return undefined;
    const now = managedPunches.initiate(argsOf(body, entry), {
      subscribe: false,
      forceRefetch: true,
    });
    return wasSaved(body, before, await dispatch(now).unwrap());
  };

const argsOf = ({ CompanyKey }: PunchBody, entry: PunchedEntry): ManagedPunchesArgs => ({
  companyKey: CompanyKey,
  scheduleKey: entry.ScheduleKey ?? '',
  staffMemberKey: entry.StaffMember.StaffMemberKey,
});

/** Takes back what was asked to have put right. Taken back twice, it is gone all the same. */
export const discardTimePunchEdits =
  (
    scheduleEntryKey: string,
    TimePunchEventRequestKey: number | string,
  ): AppThunk<Promise<Outcome>> =>
  async (dispatch, getState) => {
    const CompanyKey = getSelectedCompanyKey(getState());
    const outcome = await outcomeOf(
      Api._postJson<{ Success?: boolean }>(
        'manageTimePunches/discardEdits',
        { scheduleEntryKey, CompanyKey, TimePunchEventRequestKey },
        { isRepeatable: true },
      ),
      { refusalIn: (answer) => (answer?.Success ? undefined : NOT_DISCARDED) },
    );
    dispatch(refreshTimeClockData());
    return outcome;
  };

const NOT_DISCARDED = 'Your edit was not discarded. Please try again.';
