import { emptySplitApi } from 'app/foundation/emptySplitApi';
import { countGaps, type WithGaps } from 'app/foundation/records';
import type { CompanyItem, CompanySupportSettings } from './types';

interface ClientMdmKey {
  clientMdmKey?: string;
}

const COMPANIES = {
  transformResponse: ({ items }: { items: (CompanyItem | null)[] }) =>
    countGaps(items, ({ companyKey }) => companyKey),
  extraOptions: { failureToldBy: 'caller', expects: ['items'] },
} as const;

export const companyApi = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    companyGetAssigned: build.query<WithGaps<CompanyItem>, ClientMdmKey>({
      query: ({ clientMdmKey }) => ({
        url: '/company/assigned',
        params: { ClientMdmKey: clientMdmKey },
      }),
      ...COMPANIES,
    }),
    companySearchAll: build.query<WithGaps<CompanyItem>, ClientMdmKey & { searchText: string }>({
      query: ({ searchText, clientMdmKey }) => ({
        url: '/company/search',
        params: { SearchText: searchText, ClientMdmKey: clientMdmKey },
      }),
      ...COMPANIES,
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
