import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { useAppSelector } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useRequestListRequestLimitsQuery } from '../../api';
import { RequestsPage, requestsPageOptions } from '../RequestsPage';
import { RequestLimitsList } from './RequestLimitsList';

/** How much this person may still ask for. */
export function RequestLimits() {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const query = useRequestListRequestLimitsQuery({ companyKey }, ASKED_ON_OPENING);
  return (
    <RequestsPage query={query}>
      {(limits) => <RequestLimitsList requestLimits={limits} />}
    </RequestsPage>
  );
}

RequestLimits.navigationOptions = requestsPageOptions;
