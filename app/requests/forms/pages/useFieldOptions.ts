import { useAppSelector } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useRequestFormsFetchRequestFormFieldValuesQuery } from '../api';

export function useFieldOptions(requestFormKey: string, requestFieldKey: string) {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  return useRequestFormsFetchRequestFormFieldValuesQuery({
    companyKey,
    requestFormKey,
    requestFieldKey,
  });
}
