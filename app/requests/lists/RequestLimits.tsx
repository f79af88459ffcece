import { useAppSelector } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useRequestListRequestLimitsQuery } from '../api';
import { RequestLimitsList } from './RequestLimitsList';
import { RequestsPage, requestsPageOptions } from './RequestsPage';

/** How much this person may still ask for. */
export function RequestLimits() {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const query = useRequestListRequestLimitsQuery(
    { companyKey },
    { refetchOnMountOrArgChange: true },
  );
  return (
    <RequestsPage query={query}>
      {(limits) => <RequestLimitsList requestLimits={limits} />}
    </RequestsPage>
  );
}

RequestLimits.navigationOptions = requestsPageOptions;
