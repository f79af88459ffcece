import { DozaraConfig } from 'app/foundation/config';
import { emptySplitApi } from 'app/foundation/emptySplitApi';

/** On-call pages are web pages to which the service lends the person's sign-in. */
export const onCallApi = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    onCallStartAuthenticationHandoff: build.mutation<
      { secureCode: string },
      { redirectUri: string }
    >({
      query: ({ redirectUri }) => ({
        url: '/OnCall/StartAuthenticationHandoff',
        method: 'POST',
        params: { RedirectUri: redirectUri },
      }),
      extraOptions: { failureToldBy: 'caller', expects: ['secureCode'], isRepeatable: true },
    }),
  }),
  overrideExisting: false,
});

/** The page of the web site that signs the person in and leads on. */
export function constructOnCallIntermediateWebAuthUrl(secureCode: string): string {
  return `${DozaraConfig.siteUrl}api/mobilehandoff?relayStateKey=${encodeCode(secureCode)}`;
}

/** What the service has encoded already stays as it is. */
const encodeCode = (code: string) =>
  code.replace(/%(?![0-9a-f]{2})|[^%]+/gi, (part) => encodeURIComponent(part));
