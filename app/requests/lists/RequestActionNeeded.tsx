import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { navigate } from 'app/session/navigation';
import { useCallback, useMemo } from 'react';
import { useRequestListActionNeededQuery } from '../api';
import { type ChangeLogRequest, RequestDetailsAction } from '../state';
import { type ListedRequest, sortCombinedRequestsAndChangeLogs } from './listedRequest';
import { openRequest } from './openRequest';
import { RequestList } from './RequestList';
import { RequestsPage, requestsPageOptions } from './RequestsPage';
import type { ActionNeeded } from './requestProjections';

/** What waits for this person's decision. */
export function RequestActionNeeded() {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const query = useRequestListActionNeededQuery({ companyKey }, ASKED_ON_OPENING);
  return (
    <RequestsPage query={query}>
      {(actionNeeded) => <Waiting actionNeeded={actionNeeded} onRefresh={query.refetch} />}
    </RequestsPage>
  );
}

RequestActionNeeded.navigationOptions = requestsPageOptions;

type WaitingProps = { actionNeeded: ActionNeeded; onRefresh: () => void };

function Waiting({ actionNeeded: { Data, ChangeLogData, missing }, onRefresh }: WaitingProps) {
  const dispatch = useThunkDispatch();
  const items = useMemo(
    () => [...ChangeLogData, ...Data].sort(sortCombinedRequestsAndChangeLogs),
    [Data, ChangeLogData],
  );
  const selectRequest = useCallback(
    (request: ListedRequest) =>
      dispatch(openRequest(request, RequestDetailsAction.Pending, { isFromActionNeeded: true })),
    [dispatch],
  );
  const selectChangeLogRequest = useCallback(
    (changeLogRequest: ChangeLogRequest) =>
      dispatch(navigate('RequestChangeLogDetails', { params: { changeLogRequest } })),
    [dispatch],
  );
  return (
    <RequestList
      items={items}
      missing={missing}
      onRefresh={onRefresh}
      onSelectChangeLog={selectChangeLogRequest}
      onSelectRequest={selectRequest}
      placeholderText={'No Requests Pending\nYour Approval'}
      testIdProp="ActionNeeded"
    />
  );
}
