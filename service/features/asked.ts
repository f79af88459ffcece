import { membershipIn } from '../hospital/hospital.ts';
import type { StoredRequest } from '../requests/requestBook.ts';
import type { CompanyQuestion } from './feature.ts';
import { clockIn } from './schedule/schedule.ts';
import { rotaOrRefuse } from './schedule/scheduleViews.ts';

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
    book: rota.requestBook,
    userKey: account.userKey,
    now,
    today: now.slice(0, 10),
    ownStaff: rota.staff.find(({ userKey }) => userKey === account.userKey),
    isOwn: ({ staff, sentBy }: StoredRequest) =>
      account.userKey === staff.userKey || account.userKey === sentBy,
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
