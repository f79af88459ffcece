import { DozaraConfig } from 'app/foundation/config';
import { openLink } from 'app/kit';
import { Platform } from 'react-native';

/** Where the other app's button back to this one leads. */
const CALL_BACK_PAGE = 'UniversalLinks/Dashboard';
const CALL_BACK_LABEL = Platform.OS === 'ios' ? 'Dozara' : 'Return to Dozara';

/** Goes on to a staff member in the hospital's other messaging apps. */
export const ExternalMessaging = {
  linkToVoalteStaffProfile: (userName: string) =>
    openLink(`voalte://x-callback-url/profile?${toQuery({ username: userName })}`, 'Voalte'),

  linkToZaririStaff(recipientKey: string) {
    const query = toQuery({
      recipientKey,
      callBackLabel: CALL_BACK_LABEL,
      searchScope: 'email',
      callBackURL: DozaraConfig.apiCoreUrl + CALL_BACK_PAGE,
    });
    return openLink(`voceracs://invoke?${query}`, 'Zariri');
  },

  linkToConversation(roleId: string, organizationKey: string) {
    const query = toQuery({ organization_token: organizationKey });
    return openLink(`tigertext://user/${encodeURIComponent(roleId)}?${query}`, 'TigerText');
  },
};

/** Blanks become "%20": not every app takes a plus sign for one. */
function toQuery(values: Record<string, string>): string {
  return Object.entries(values)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&');
}
