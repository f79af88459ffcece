import { useKeptFresh } from 'app/answers';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useEffect } from 'react';
import { refreshRequests, useRequestGetRequestDetailsQuery } from '../api';
import { useNewsForRequestLists } from '../lists/useNewsForRequestLists';

export interface RequestParams {
  requestKey: string;
  notificationCenterItemType?: number;
  linkKey?: string;
  isOrganizationQuickLink?: boolean;
  /** The one that the quick link leads into. */
  companyKey?: string;
}

/** From one screen of a request to the other, nothing is asked again. */
const FRESH_SECONDS = 10;

/** The request as it is now: somebody else may have decided since the list was loaded. */
export function useRequest(params: RequestParams) {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const { requestKey, notificationCenterItemType, linkKey, isOrganizationQuickLink } = params;
  const query = useRequestGetRequestDetailsQuery(
    {
      companyKey,
      requestKey,
      notificationCenterItemType,
      linkKey,
      linkCompanyKey: params.companyKey,
      isOrganizationQuickLink,
    },
    { refetchOnMountOrArgChange: FRESH_SECONDS },
  );
  useKeptFresh(query);
  useNewsForRequestLists({ key: requestKey, status: query.currentData?.RequestStatus });

  const dispatch = useThunkDispatch();
  const isGone = query.currentData === null;
  useEffect(
    function takeOutOfLists() {
      if (isGone) dispatch(refreshRequests());
    },
    [isGone, dispatch],
  );
  return query;
}
