import { useAppSelector } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useRequestGetRequestBundleDetailsQuery } from './api';

/** The same answer on all screens of the bundle, for as long as one of them is open. */
export function useBundle(requestBundleKey: string) {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  return useRequestGetRequestBundleDetailsQuery({ companyKey, requestBundleKey });
}
