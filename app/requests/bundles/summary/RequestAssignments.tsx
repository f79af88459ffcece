import { QueryFailure } from 'app/answers';
import { useThunkDispatch } from 'app/foundation/state';
import { detailsOptions, navigate, type ScreenContext } from 'app/session/navigation';
import { useCallback } from 'react';
import type { ListedRequest } from '../../lists/listedRequest';
import { RequestList } from '../../lists/RequestList';
import { DozaraStatusBar } from '../../status/DozaraStatusBar';
import { RequestBundleActionButtons } from '../acts/RequestBundleActionButtons';
import { describeBundleStatus } from '../bundleStatus';
import { BundleTab, type BundleTabProps } from './BundleTab';
import { useReturnedForm } from './useReturnedForm';

/** The requests that were sent together. */
export function RequestAssignments({ route }: Pick<ScreenContext, 'route'>) {
  return <BundleTab content={Assignments} route={route} />;
}

RequestAssignments.navigationOptions = detailsOptions('Request Summary');

function Assignments({ bundle, params }: BundleTabProps) {
  const dispatch = useThunkDispatch();
  const { query, isComplete } = useReturnedForm({ bundle, params });
  const { fromRoute, showActions, showCredit } = params;
  const selectRequest = useCallback(
    ({ RequestKey: requestKey }: ListedRequest) => {
      const page = fromRoute
        ? (`${fromRoute}RequestBundleRequestDetails` as const)
        : 'RequestDetails';
      const requestParams = { requestKey, fromRoute, showActions, showCredit };
      dispatch(navigate(page, { params: requestParams }));
    },
    [dispatch, fromRoute, showActions, showCredit],
  );
  return (
    <>
      <DozaraStatusBar {...describeBundleStatus(bundle)} />
      <QueryFailure query={query} />
      <RequestList
        items={bundle.requests}
        missing={bundle.missing}
        onSelectRequest={selectRequest}
        placeholderText="No assignments in bundle"
        testIdProp="Summary"
      />
      <RequestBundleActionButtons
        bundle={bundle}
        isResubmitButtonEnabled={isComplete}
        params={params}
      />
    </>
  );
}
