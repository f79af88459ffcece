import type { AppThunk } from 'app/foundation/state';
import {
  Api,
  askAfresh,
  getOwnAct,
  type Outcome,
  outcomeOf,
  withItsNames,
} from 'app/session/server';
import { refreshTimeClockData } from 'app/time/api';
import { type ManagedPunchesArgs, managedPunchesApi } from '../../managedPunches';
import type { PunchedEntry } from '../../routes';
import type { DstValidationErrors } from './askForDst';
import { askForChange, type Edit, findOvertaken, type Overtaken } from './overtaken';
import type { PunchBody } from './toPunchBody';
import { wasSaved } from './wasSaved';

interface TimePunchSaveResult {
  Status: string;
  Errors?: string[] | null;
  DstValidationErrors?: DstValidationErrors | null;
}

type SaveEnd = Outcome &
  Pick<Overtaken, 'ended' | 'changed'> & {
    /** Refused until the person says which of two equal times is meant. */
    ambiguous?: DstValidationErrors;
    /** It's an earlier try that was saved: this one wasn't sent. */
    isEarlier?: boolean;
  };

const { manageTimePunchGetManagedTimePunches: managedPunches } = managedPunchesApi.endpoints;

/**
 * `once` names the try, and is that of the last one if nobody knows what became of it. Then there is no `edit`: what
 * has changed may be their own.
 */
export const savePunch =
  (body: PunchBody, entry: PunchedEntry, once: string, edit?: Edit): AppThunk<Promise<SaveEnd>> =>
  async (dispatch) => {
    const act = getOwnAct();
    const args = argsOf(body.CompanyKey, entry);
    const fetchPunches = () => dispatch(askAfresh(managedPunches, args));
    // As a rule the list is there already, below the editor.
    const old = await dispatch(managedPunches.initiate(args, { subscribe: false }))
      .unwrap()
      .catch(() => undefined);
    const [before, changed] = await Promise.all([
      fetchPunches().catch(() => old),
      edit && dispatch(askForChange(body.CompanyKey, edit)),
    ]);
    const overtaken = findOvertaken(body, before, edit, changed);
    if (overtaken) {
      return { ...overtaken, end: 'refused', reason: withItsNames(act, overtaken.reason) };
    }

    let ambiguous: DstValidationErrors | undefined;
    let isSent = false;
    function call() {
      isSent = true;
      return Api._postJson<TimePunchSaveResult>('manageTimePunches/modifyTimePunch', body, {
        expects: ['Status'],
      });
    }
    const clues = {
      refusalIn(answer: TimePunchSaveResult | null) {
        if (answer?.Status === 'Success') return undefined;
        ambiguous = answer?.DstValidationErrors ?? undefined;
        return answer?.Errors?.join('\n') || (ambiguous ? COMES_TWICE : NOT_SAVED);
      },
      wasDone: async () => wasSaved(body, before, await fetchPunches()),
      once,
    };
    const outcome = await outcomeOf(call, clues, act);
    dispatch(refreshTimeClockData());
    return { ...outcome, ambiguous, isEarlier: !isSent };
  };

const NOT_SAVED = 'Your time punch was not saved. Please try again.';
const COMES_TWICE =
  'The clocks show this time twice. Please submit it again to say which one you mean.';

/** Takes back what was asked to have put right. */
export const discardTimePunchEdits =
  (entry: PunchedEntry, TimePunchEventRequestKey?: number | string): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    const { companyKey: CompanyKey = '' } = getOwnAct();
    const body = { scheduleEntryKey: entry.ScheduleKey, CompanyKey, TimePunchEventRequestKey };
    const call = () => Api._postJson<{ Success?: boolean }>('manageTimePunches/discardEdits', body);
    const outcome = await outcomeOf(call, {
      refusalIn: (answer) => (answer?.Success ? undefined : NOT_DISCARDED),
      async wasDone() {
        const { items, missing } = await dispatch(
          askAfresh(managedPunches, argsOf(CompanyKey, entry)),
        );
        const isListed = items.some(
          (one) => one.TimePunchEventRequestKey === TimePunchEventRequestKey,
        );
        return isListed || missing === 0 ? !isListed : undefined;
      },
      // The service refuses the second one, as if nothing had been discarded.
      once: JSON.stringify(body),
    });
    dispatch(refreshTimeClockData());
    return outcome;
  };

const NOT_DISCARDED = 'Your edit was not discarded. Please try again.';

const argsOf = (companyKey: string, entry: PunchedEntry): ManagedPunchesArgs => ({
  companyKey,
  scheduleKey: entry.ScheduleKey ?? '',
  staffMemberKey: entry.StaffMember.StaffMemberKey,
});
