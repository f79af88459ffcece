import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useCallback } from 'react';
import { useRequestListRequestHistoryQuery } from '../api';
import { undoWhilePending } from '../state';
import type { ListedRequest } from './listedRequest';
import { openRequest } from './openRequest';
import { RequestList } from './RequestList';
import { RequestsPage, requestsPageOptions } from './RequestsPage';

/** What became of the requests that this person has sent. */
export function RequestHistory() {
  const dispatch = useThunkDispatch();
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const query = useRequestListRequestHistoryQuery({ companyKey }, ASKED_ON_OPENING);
  const selectRequest = useCallback(
    (request: ListedRequest) =>
      dispatch(openRequest(request, undoWhilePending(request.RequestStatus))),
    [dispatch],
  );
  return (
    <RequestsPage query={query}>
      {({ Data, missing }) => (
        <RequestList
          items={Data}
          missing={missing}
          onRefresh={query.refetch}
          onSelectRequest={selectRequest}
          placeholderText="No Requests"
          testIdProp="History"
        />
      )}
    </RequestsPage>
  );
}

RequestHistory.navigationOptions = requestsPageOptions;
