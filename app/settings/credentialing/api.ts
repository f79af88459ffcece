import { emptySplitApi } from 'app/foundation/emptySplitApi';

export const credentialingApi = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    credentialingRecordMobileLogin: build.mutation<unknown, { companyKey: string }>({
      query: ({ companyKey }) => ({
        url: '/Credentialing/RecordMobileLogin',
        method: 'POST',
        params: { CompanyKey: companyKey },
      }),
    }),
  }),
});
