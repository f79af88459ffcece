import { emptySplitApi } from 'app/foundation/emptySplitApi';
import type { MobileUserInfo } from './types';

export const userApi = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    userGetMobileUserInfo: build.query<MobileUserInfo, void>({
      query: () => '/user/getMobileUserInfo',
      // Without the second, a locked app would open.
      extraOptions: { failureToldBy: 'caller', expects: ['userKey', 'isEnhancedSecurity'] },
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
      extraOptions: { failureToldBy: 'caller', isRepeatable: true },
    }),
  }),
  overrideExisting: false,
});
