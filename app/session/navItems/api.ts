import { emptySplitApi } from 'app/foundation/emptySplitApi';
import { inCompany } from 'app/session/companies';
import type { NavItemsAnswer } from './types';

export const navigationApi = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    // Server access knows this endpoint by its name: a refusal here signs the person out.
    navigationFetchNavigation: build.query<NavItemsAnswer, { companyKey: string }>({
      query: ({ companyKey }) => ({
        url: '/navigation',
        params: { CompanyKey: companyKey },
        headers: inCompany(companyKey),
      }),
      extraOptions: { failureToldBy: 'caller', expects: 'record', keepsGaps: false },
      // Selectors read the answer for as long as the person works in the company.
      keepUnusedDataFor: Number.POSITIVE_INFINITY,
    }),
  }),
  overrideExisting: false,
});

export const { useNavigationFetchNavigationQuery } = navigationApi;
