import { formatNote } from 'app/answers';
import type { AppThunk } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { type Outcome, outcomeOf } from 'app/session/server';
import type { ChangeLogRequest } from '../state';
import { changeTicketApi, refreshTickets } from './api';
import { changeListedTicket, readListedTicket } from './listedTicket';

/** A note for everybody who decides about the ticket. The latest comes first. */
export function addTicketNote(ticket: ChangeLogRequest, note: string): AppThunk<Promise<Outcome>> {
  const { ChangeLogTicketKey: changeLogTicketKey } = ticket;
  return async (dispatch, getState) => {
    const { CompanyKey: companyKey } = getSelectedCompanyOrThrow(getState());
    const body = { companyKey, changeLogTicketKey, note };
    const { initiate } = changeTicketApi.endpoints.requestAddNote;
    const outcome = await outcomeOf(dispatch(initiate(body, { track: false })).unwrap(), {
      wasDone: async () =>
        wasAdded(note, ticket, await dispatch(readListedTicket(companyKey, changeLogTicketKey))),
    });
    if (outcome.end === 'done' && outcome.answer) {
      const added = outcome.answer;
      dispatch(
        changeListedTicket(companyKey, changeLogTicketKey, (listed) => ({
          ...listed,
          Notes: [added, ...listed.Notes],
        })),
      );
    }
    dispatch(refreshTickets());
    return outcome;
  };
}

/** Undefined where that can't be told: the service may write a note in its own way. */
function wasAdded(note: string, before: ChangeLogRequest, now?: ChangeLogRequest) {
  if (!now) return undefined;
  const count = ({ Notes }: ChangeLogRequest) =>
    Notes.filter(({ Note }) => formatNote(Note) === formatNote(note)).length;
  if (count(now) > count(before)) return true;
  return now.Notes.length > before.Notes.length ? undefined : false;
}
