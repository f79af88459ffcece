import { emptySplitApi } from 'app/foundation/emptySplitApi';
import type { MobileUserInfo } from './types';

export const userApi = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    userGetMobileUserInfo: build.query<MobileUserInfo, void>({
      query: () => '/user/getMobileUserInfo',
    }),
    userUpdatePreferredAuthorizationType: build.mutation<
      unknown,
      { command: { mobileAuthorizationType: number } }
    >({
      query: ({ command }) => ({
        url: '/user/updatePreferredAuthType',
        method: 'POST',
        body: command,
      }),
    }),
  }),
  overrideExisting: false,
});

export const { useUserGetMobileUserInfoQuery, useUserUpdatePreferredAuthorizationTypeMutation } =
  userApi;
