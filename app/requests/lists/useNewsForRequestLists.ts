import { useNewsForList } from 'app/answers';
import type { RequestStatusType } from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { requestApi } from '../api';

interface Known {
  /** Of the request, or of all that were sent together. */
  key?: string | null;
  status?: RequestStatusType;
}

/** Whoever has read that a request is decided doesn't find it waiting on the way back. */
export function useNewsForRequestLists({ key, status }: Known): void {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const isListedOtherwise = useAppSelector(function isListedOtherwise(state) {
    const { requestListActionNeeded, requestListRequestHistory } = requestApi.endpoints;
    return [
      requestListActionNeeded.select({ companyKey })(state as never),
      requestListRequestHistory.select({ companyKey })(state as never),
    ].some(({ data }) =>
      data?.Data.some(
        (row) =>
          [row.RequestKey, row.RequestBundleKey].includes(key) && row.RequestStatus !== status,
      ),
    );
  });
  useNewsForList(Boolean(key) && status !== undefined && isListedOtherwise);
}
