import { useKeptFresh } from 'app/answers';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useRequestListActionNeededQuery } from '../api';
import type { ChangeLogRequest } from '../state';
import { refreshTickets, useRequestGetChangeLogWorkflowDetailQuery } from './api';
import { findTicket } from './listedTicket';

const FRESH_SECONDS = 10;

/** The ticket and its workflow as they are now: others add notes and decide as well. */
export function useTicket(opened: ChangeLogRequest) {
  const dispatch = useThunkDispatch();
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const { ChangeLogTicketKey: changeLogTicketKey } = opened;
  const { listed, isGone } = useRequestListActionNeededQuery(
    { companyKey },
    {
      refetchOnMountOrArgChange: FRESH_SECONDS,
      selectFromResult: ({ currentData }) => {
        const ticket = findTicket(currentData, changeLogTicketKey);
        return { listed: ticket, isGone: currentData !== undefined && !ticket };
      },
    },
  );
  const workflow = useRequestGetChangeLogWorkflowDetailQuery({ companyKey, changeLogTicketKey });
  const refetch = () => dispatch(refreshTickets());
  useKeptFresh({ ...workflow, refetch });
  return { ticket: listed ?? opened, isGone, workflow: { ...workflow, refetch } };
}
