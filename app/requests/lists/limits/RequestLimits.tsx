import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { useAppSelector } from 'app/foundation/state';
import { missingRows } from 'app/kit';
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
      {({ items, missing }) => (
        <>
          {missingRows(missing, 'limit')}
          {(items.length > 0 || !missing) && <RequestLimitsList requestLimits={items} />}
        </>
      )}
    </RequestsPage>
  );
}

RequestLimits.navigationOptions = requestsPageOptions;
