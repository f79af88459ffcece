import type { UnknownAction } from '@reduxjs/toolkit';
import type { AppDispatch, AppThunk } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { Api } from '../Api';
import { type Outcome, outcomeOf } from './outcome';

interface Change<Answer, Found> {
  path: string;
  /** The company is added. */
  body: object;
  /** What an answer must have. */
  expects?: readonly string[];
  /** The reason in an answer that refuses, where the service says "200 OK" all the same. */
  refusalIn?: (answer: Answer | null) => string | undefined;
  /** Asks how the record is now, by `askAfresh`. */
  read: (companyKey: string) => AppThunk<Promise<Found>>;
  /** Whether the record has the change. Undefined: it can't tell. Left out: no record ever can. */
  isDone?: (record: Found) => boolean | undefined;
  /** Shows it at once, until the answers to `refresh` are there. */
  whenDone?: (dispatch: AppDispatch, companyKey: string) => void;
  /** Asks again for all that shows the record, however it ended. */
  refresh: () => UnknownAction | AppThunk;
}

/** Changes a record of the selected company. When the answer is lost, the record tells whether it was made. */
export function changeRecord<Answer, Found>({
  path,
  body,
  expects,
  refusalIn,
  read,
  isDone,
  whenDone,
  refresh,
}: Change<Answer, Found>): AppThunk<Promise<Outcome<Answer | null>>> {
  return async (dispatch, getState) => {
    const { CompanyKey } = getSelectedCompanyOrThrow(getState());
    const call = Api._postJson<Answer>(path, { CompanyKey, ...body }, { expects });
    const outcome = await outcomeOf(call, {
      refusalIn,
      wasDone: isDone && (async () => isDone(await dispatch(read(CompanyKey)))),
    });
    if (outcome.end === 'done') whenDone?.(dispatch, CompanyKey);
    dispatch(refresh());
    return outcome;
  };
}
