import type { UnknownAction } from '@reduxjs/toolkit';
import type { ExpectedAnswer } from 'app/foundation/endpointOptions';
import type { AppDispatch, AppThunk } from 'app/foundation/state';
import { Api } from '../Api';
import { getOwnAct } from './act';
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
  once,
  ends = `${path} ${JSON.stringify(body)}`,
  whenDone,
  refresh,
}: Change<Answer, Found>): AppThunk<Promise<Outcome<Answer | null>>> {
  return async (dispatch) => {
    const { companyKey = '' } = getOwnAct();
    const send = () =>
      Api._postJson<Answer>(path, { CompanyKey: companyKey, ...body }, { expects });
    const outcome = await outcomeOf(send, {
      refusalIn,
      wasDone: isDone && (async () => isDone(await dispatch(read(companyKey)))),
      ...(once === undefined ? { ends } : { once }),
    });
    if (outcome.end === 'done') whenDone?.(dispatch, companyKey);
    dispatch(refresh());
    return outcome;
  };
}
