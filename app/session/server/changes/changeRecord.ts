import type { UnknownAction } from '@reduxjs/toolkit';
import type { ExpectedAnswer } from 'app/foundation/endpointOptions';
import type { AppDispatch, AppThunk } from 'app/foundation/state';
import { Api } from '../Api';
import { type Act, getOwnAct, within } from './act';
import { type Outcome, outcomeOf } from './outcome';

interface Change<Answer, Found> {
  path: string;
  /** The company is added. */
  body: object;
  expects?: ExpectedAnswer;
  /** The reason in an answer that refuses, where the service says "200 OK" all the same. */
  refusalIn?: (answer: Answer | null) => string | undefined;
  /** Asks how the record is now, by `askAfresh`. */
  read: (companyKey: string) => AppThunk<Promise<Found>>;
  /** Whether the record has the change. Undefined: it can't tell. Left out: no record ever can. */
  isDone?: (record: Found) => boolean | undefined;
  /**
   * Of one that must not undo what others have decided since the person saw the record, as while "Are you sure?" lay
   * open: the record is looked at first. Left out: the service sees to it.
   */
  isOvertaken?: (record: Found) => boolean;
  /** Of a change that would be made twice if it were sent twice: what tells it from others. */
  once?: string;
  /** Of any other, where two tries for the same may differ, as by a note. Left out: it's what the path and body say. */
  ends?: string;
  /** Shows it at once, until the answers to `refresh` are there. */
  whenDone?: (dispatch: AppDispatch, companyKey: string) => void;
  /** Asks again for all that shows the record, however it ended. */
  refresh: () => UnknownAction | AppThunk;
}

/** Changes a record of the company in which it was pressed. When the answer is lost, the record tells whether it was made. */
export function changeRecord<Answer, Found>({
  path,
  body,
  expects,
  refusalIn,
  read,
  isDone,
  isOvertaken,
  once,
  ends = `${path} ${JSON.stringify(body)}`,
  whenDone,
  refresh,
}: Change<Answer, Found>): AppThunk<Promise<Outcome<Answer | null>>> {
  return async (dispatch) => {
    const { companyKey = '' } = getOwnAct();
    const post = () =>
      Api._postJson<Answer>(path, { CompanyKey: companyKey, ...body }, { expects });

    let isTooLate = false;
    /** Looks as part of the change: so a second press joins it, and doesn't take the first for somebody else's. */
    async function postUnlessOvertaken(act: Act) {
      // Where it can't be looked at, the service decides.
      const found = await dispatch(read(companyKey)).catch(() => undefined);
      isTooLate = found !== undefined && !!isOvertaken?.(found) && !isDone?.(found);
      return isTooLate ? null : within(act, post);
    }

    const outcome = await outcomeOf(isOvertaken ? postUnlessOvertaken : post, {
      refusalIn: (answer) => (isTooLate ? OVERTAKEN : refusalIn?.(answer)),
      wasDone: isDone && (async () => isDone(await dispatch(read(companyKey)))),
      ...(once === undefined ? { ends } : { once }),
    });
    if (outcome.end === 'done') whenDone?.(dispatch, companyKey);
    dispatch(refresh());
    return outcome;
  };
}

const OVERTAKEN = 'This was decided since you opened it. Please look at it again.';
