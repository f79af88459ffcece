import type { AppThunk } from 'app/foundation/state';
import { wasNoteAdded } from 'app/notes';
import { getOwnAct, type Outcome, outcomeOf } from 'app/session/server';
import type { ChangeLogRequest } from '../state';
import { changeTicketApi, refreshTickets } from './api';
import { changeListedTicket, readListedTicket } from './listedTicket';

/** A note for everybody who decides about the ticket. The latest comes first. */
export function addTicketNote(ticket: ChangeLogRequest, note: string): AppThunk<Promise<Outcome>> {
  const { ChangeLogTicketKey: changeLogTicketKey } = ticket;
  return async (dispatch) => {
    const { companyKey = '' } = getOwnAct();
    const body = { companyKey, changeLogTicketKey, note };
    const { initiate } = changeTicketApi.endpoints.requestAddNote;
    const send = () => dispatch(initiate(body, { track: false })).unwrap();
    const outcome = await outcomeOf(send, {
      async wasDone() {
        const now = await dispatch(readListedTicket(companyKey, changeLogTicketKey));
        return now && wasNoteAdded(note, textsOf(ticket), textsOf(now));
      },
      once: JSON.stringify(body),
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

const textsOf = ({ Notes, missingNotes = 0 }: ChangeLogRequest) => [
  ...Notes.map(({ Note }) => Note),
  ...Array<null>(missingNotes).fill(null),
];
