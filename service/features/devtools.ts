import { type Endpoints, inCompany } from '../calls/endpoint.ts';

/** Lets the app's developers hear what the hub sends. */
export const devtools: Endpoints = {
  'POST devtools/triggerBadgeCountUpdate': inCompany(({ account, company, world }) => {
    world.hub.tellPerson(account, 'BadgeCountsChanged', company.companyKey, account.userKey);
  }),
  'POST devtools/groupMessage': inCompany(({ company: { companyKey }, query, world }) => {
    world.hub.tellGroup({ groupPrefix: query('GroupPrefix'), companyKey }, 'GroupMessageUpdated');
  }),
};
