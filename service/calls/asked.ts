import type { Company } from '../hospital/companies.ts';
import { membershipIn, type Rota } from '../hospital/hospital.ts';
import { Refusal } from '../web/answer.ts';
import type { World } from '../world/world.ts';
import type { CompanyQuestion } from './endpoint.ts';

/** Who asks, in which company, and what that company knows. */
export function asked({ account, company, world }: CompanyQuestion) {
  const rota = rotaOrRefuse(world, company);
  const membership = membershipIn(account, company.companyKey);
  const profile =
    membership?.profiles.find((one) => one.userProfileKey === membership.selectedProfileKey) ??
    membership?.profiles[0];
  const now = clockIn(company, world);
  return {
    company,
    rota,
    userKey: account.userKey,
    now,
    today: now.slice(0, 10),
    ownStaff: rota.staff.find(({ userKey }) => userKey === account.userKey),
    /** Decides about the requests of others, and may send some for them. */
    isApprover: profile?.rights.canViewRequestActionNeededTab ?? false,
    /** What the company calls its market of shifts, for those who may use it. */
    marketName: profile?.rights.isSwapMarketEnabled
      ? profile.rights.swapMarketDisplayLabel
      : undefined,
    isSelfScheduling: profile?.rights.isSelfSchedulingEnabled ?? false,
    mayBypassRules: profile?.rights.isBypassRequestRulesEnabled ?? false,
  };
}

export type Asked = ReturnType<typeof asked>;

export function rotaOrRefuse({ hospital }: World, { companyKey }: Company): Rota {
  const rota = hospital.rotas.get(companyKey);
  if (!rota) throw new Refusal(404);
  return rota;
}

/** Written like the times of the shifts. */
export const clockIn = ({ ianaTimeZone }: Company, { clock }: World) =>
  new Intl.DateTimeFormat('sv-SE', {
    timeZone: ianaTimeZone,
    dateStyle: 'short',
    timeStyle: 'medium',
  })
    .format(clock.now())
    .replace(' ', 'T');
