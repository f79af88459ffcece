import { membershipOrRefuse } from '../calls/access.ts';
import { type Endpoints, inCompany, signedIn } from '../calls/endpoint.ts';
import type { Membership } from '../hospital/people.ts';
import { olderStaffMember } from '../schedule/records.ts';
import { Refusal } from '../web/answer.ts';

export const users: Endpoints = {
  'GET user/getMobileUserInfo': signedIn(({ account }) => ({
    userKey: account.userKey,
    isDozaraAdmin: account.isDozaraAdmin,
    firstName: account.firstName,
    lastName: account.lastName,
    creationDateUtc: account.creationDateUtc,
    isEnhancedSecurity: account.isEnhancedSecurity,
    isPinCreated: Boolean(account.pin),
    mobileAuthorizationType: account.mobileAuthorizationType,
  })),
  'POST user/info': signedIn(({ body }) => {
    for (const name of ['AppVersion', 'OSType', 'OSVersion', 'IsLocationServicesEnabled'])
      body(name);
  }),
  'GET user/staff': inCompany(({ account, world, query }) => {
    const { companyKey } = membershipOrRefuse(account, query('CompanyKey'));
    const staff = world.hospital.rotas.get(companyKey)?.staff ?? [];
    const linked = staff.find(({ userKey }) => userKey === account.userKey);
    return linked && olderStaffMember(linked);
  }),
  'GET user/profiles': inCompany(({ account, query }) =>
    profilesOf(membershipOrRefuse(account, query('CompanyKey'))),
  ),
  'GET user/profile/selected': inCompany(({ account, query }) =>
    selectedProfileOf(membershipOrRefuse(account, query('CompanyKey'))),
  ),
  'POST user/profile/select': inCompany(({ account, body }) => {
    const membership = membershipOrRefuse(account, body('CompanyKey'));
    const key = body('UserProfileKey');
    if (!membership.profiles.some(({ userProfileKey }) => userProfileKey === key)) {
      throw new Refusal(400, { Message: 'The profile is not available.' });
    }
    membership.selectedProfileKey = key;
    return selectedProfileOf(membership);
  }),
};

const profilesOf = ({ companyKey, profiles }: Membership) =>
  profiles.map((profile) => ({
    UserProfileKey: profile.userProfileKey,
    Name: profile.name,
    CompanyKey: companyKey,
    TimeClockTabAccessTypeKey: profile.timeClockTabAccessTypeKey,
  }));

const selectedProfileOf = (membership: Membership) =>
  profilesOf(membership).find(
    ({ UserProfileKey }) => UserProfileKey === membership.selectedProfileKey,
  );
