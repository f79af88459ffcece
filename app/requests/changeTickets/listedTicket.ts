import { isDefined } from 'app/foundation/records';
import type { AppThunk } from 'app/foundation/state';
import { askAfresh } from 'app/session/server';
import { requestApi } from '../api';
import type { ActionNeeded } from '../lists/requestProjections';
import type { ChangeLogRequest } from '../state';

/** No call tells of a single ticket: the list of what waits for a decision knows them all. */
export const findTicket = (list: ActionNeeded | undefined, ticketKey: string) =>
  list?.ChangeLogData.find((ticket) => ticket.ChangeLogTicketKey === ticketKey);

/** As it is now; none once it no longer waits for this person. */
export const readListedTicket =
  (companyKey: string, ticketKey: string): AppThunk<Promise<ChangeLogRequest | undefined>> =>
  async (dispatch) => {
    const question = askAfresh(requestApi.endpoints.requestListActionNeeded, { companyKey });
    return findTicket(await dispatch(question), ticketKey);
  };

/** Until the list has been asked for again. Without a ticket as the result, it leaves the list. */
export const changeListedTicket = (
  companyKey: string,
  ticketKey: string,
  change: (ticket: ChangeLogRequest) => ChangeLogRequest | undefined,
) =>
  requestApi.util.updateQueryData('requestListActionNeeded', { companyKey }, (list) => {
    list.ChangeLogData = list.ChangeLogData.map((ticket) =>
      ticket.ChangeLogTicketKey === ticketKey ? change(ticket) : ticket,
    ).filter(isDefined);
  });
