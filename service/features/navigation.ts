import { membershipOrRefuse } from '../calls/access.ts';
import { type Endpoints, inCompany } from '../calls/endpoint.ts';

export const navigation: Endpoints = {
  'GET navigation': inCompany(({ account, query, world }) => {
    const { companyKey, profiles, selectedProfileKey } = membershipOrRefuse(
      account,
      query('CompanyKey'),
    );
    const profile = profiles.find(({ userProfileKey }) => userProfileKey === selectedProfileKey);
    return {
      ...profile?.rights,
      credentialingProviderExperienceUrl: `${world.url}/site/Credentialing/${companyKey}`,
      // Pages of the web site: the app takes the first two characters away.
      dailyUrl: `~/Daily/${companyKey}`,
      newDailyUrl: `~/NewDaily/${companyKey}`,
      timeClockUrl: `~/TimeClock/${companyKey}`,
      calendarSyncUrl: `~/CalendarSync/${companyKey}`,
    };
  }),
};
