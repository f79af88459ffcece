import { companiesOf, membershipIn } from '../hospital/hospital.ts';
import type { Account } from '../hospital/people.ts';
import { Refusal } from '../web/answer.ts';
import type { World } from '../world.ts';

export function companyOrRefuse({ hospital }: World, account: Account, companyKey: string) {
  const company = companiesOf(hospital, account).find((one) => one.companyKey === companyKey);
  if (!company) throw new Refusal(403, { Message: 'No access to this company.' });
  return company;
}

export function membershipOrRefuse(account: Account, companyKey: string) {
  const membership = membershipIn(account, companyKey);
  if (!membership) throw new Refusal(403, { Message: 'No access to this company.' });
  return membership;
}
