import type { Company, CompanyName } from '../hospital/companies.ts';
import { type Account, createMembership, type Membership } from '../hospital/people.ts';
import { type Rights, rights } from '../hospital/rights.ts';
import type { World } from '../world/world.ts';
import { createAssignmentSteering } from './assignments.ts';
import { resetWorld, type WorldOptions } from './createWorld.ts';
import { createDailySteering } from './daily.ts';
import { createFinder } from './finder.ts';
import { createHubSteering } from './hub.ts';
import { createMarketSteering } from './market.ts';
import { createMessageSteering } from './messages.ts';
import { createNoticeSteering } from './notices.ts';
import { createRecordSteering } from './records.ts';
import { createRequestSteering } from './requests.ts';
import { createScheduleSteering } from './schedule.ts';
import { createSelfSchedulingSteering } from './selfScheduling.ts';
import { createSwapSteering } from './swaps.ts';
import { createTimeClockSteering } from './timeClock.ts';

const JOINED_PROFILE_KEYS = 9000;

/** Changes that a scheduler or an administrator makes while the app runs. */
export function createDataSteering(world: World) {
  const finder = createFinder(world);
  const { account, company, membership, rotaOf } = finder;

  return {
    ...createScheduleSteering(finder),
    ...createRequestSteering(finder),
    ...createSwapSteering(finder),
    ...createMarketSteering(finder),
    ...createTimeClockSteering(finder),
    ...createDailySteering(finder),
    ...createNoticeSteering(finder, world),
    ...createHubSteering(finder, world),
    ...createMessageSteering(finder, world),
    ...createSelfSchedulingSteering(finder, world),
    ...createAssignmentSteering(finder),
    ...createRecordSteering(finder, world),
    setSwitch(featureKey: number, isEnabled: boolean) {
      world.hospital.switches.set(featureKey, isEnabled);
    },
    changeCompany(name: string, changes: Partial<Company>) {
      Object.assign(company(name), changes);
    },
    changeAccount(email: string, changes: Partial<Account>) {
      Object.assign(account(email), changes);
    },
    changeMembership(email: string, companyName: string, changes: Partial<Membership>) {
      Object.assign(membership(email, companyName), changes);
    },
    /** Rights in the words of the navigation answer, for every profile that the person has there. */
    changeRights(email: string, companyName: string, changes: Partial<Rights>) {
      for (const profile of membership(email, companyName).profiles) {
        Object.assign(profile.rights, changes);
      }
    },
    /** As a nurse, who takes over from an invented colleague. */
    joinCompany(email: string, companyName: string) {
      const { name } = company(companyName);
      const person = account(email);
      person.memberships.push(
        createMembership(
          { company: name as CompanyName, profiles: { Nurse: rights.nurse } },
          JOINED_PROFILE_KEYS + person.memberships.length,
          world.hospital.companies,
        ),
      );
      const { userKey, firstName, lastName } = person;
      const colleague = rotaOf(companyName).staff.find((one) => !one.userKey);
      if (colleague) Object.assign(colleague, { userKey, firstName, lastName });
    },
    leaveCompany(email: string, companyName: string) {
      const { companyKey } = company(companyName);
      const person = account(email);
      person.memberships = person.memberships.filter((one) => one.companyKey !== companyKey);
    },
    /** What the app is told about its version. */
    setAppVersion(isUpToDate: boolean, skipAllowance = 0) {
      world.appVersion = { isUpToDate, skipAllowance };
    },

    /** The service refuses every access token made so far. */
    expireAccessTokens() {
      world.identity.generation += 1;
    },
    /** Lifetime of the access tokens made from now on. */
    setAccessTokenLifetime(seconds: number) {
      world.identity.accessTokenSeconds = seconds;
    },
    refuseRefresh(isRefused = true) {
      world.identity.isRefreshRefused = isRefused;
    },

    /** As long as the phone's own clock is put forward. */
    passTime(milliseconds: number) {
      world.clock.set(new Date(world.clock.now().getTime() + milliseconds).toISOString());
    },
    /** Everything as at the start, with another hospital or another clock where given. */
    reset(options: WorldOptions = {}) {
      resetWorld(world, options);
    },
  };
}
