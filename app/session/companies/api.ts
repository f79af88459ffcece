import { emptySplitApi } from 'app/foundation/emptySplitApi';
import type { CompanyItem, CompanySupportSettings } from './types';

interface ClientMdmKey {
  clientMdmKey?: string;
}

interface Items<Item> {
  items?: Item[];
}

export const companyApi = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    companyGetAssigned: build.query<Items<CompanyItem>, ClientMdmKey>({
      query: ({ clientMdmKey }) => ({
        url: '/company/assigned',
        params: { ClientMdmKey: clientMdmKey },
      }),
      extraOptions: { failureToldBy: 'caller', expects: ['items'] },
    }),
    companySearchAll: build.query<Items<CompanyItem>, ClientMdmKey & { searchText: string }>({
      query: ({ searchText, clientMdmKey }) => ({
        url: '/company/search',
        params: { SearchText: searchText, ClientMdmKey: clientMdmKey },
      }),
      extraOptions: { failureToldBy: 'caller', expects: ['items'] },
    }),
    companyGetCompany: build.query<CompanyItem, ClientMdmKey & { companyKey: string }>({
      query: ({ companyKey, clientMdmKey }) => ({
        url: '/company/find',
        params: { CompanyKey: companyKey, ClientMdmKey: clientMdmKey },
      }),
      extraOptions: { failureToldBy: 'nobody', expects: ['companyKey'] },
    }),
    companyGetMobileSupportMessagingSettingsForCompany: build.query<
      CompanySupportSettings,
      { companyKey: string }
    >({
      query: ({ companyKey }) => ({
        url: '/company/mobileSupportMessagingCompanySettings',
        params: { CompanyKey: companyKey },
      }),
      extraOptions: { failureToldBy: 'nobody' },
      // The drawer reads the phone number without asking for it.
      keepUnusedDataFor: Number.POSITIVE_INFINITY,
    }),
  }),
  overrideExisting: false,
});

export const { useCompanyGetAssignedQuery, useCompanySearchAllQuery } = companyApi;
