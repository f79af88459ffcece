import { companiesOf, membershipIn } from '../hospital/hospital.ts';
import type { Account } from '../hospital/people.ts';
import { readToken } from '../identity/keys.ts';
import { Refusal } from '../web/answer.ts';
import type { Call } from '../web/call.ts';
import type { World } from '../world/world.ts';

/** Whose valid bearer token came with the call. */
export function accountOrRefuse(call: Call, world: World) {
  const token = call.headers.authorization?.match(/^Bearer (.+)$/)?.[1];
  const claims = token ? readToken(token, world.url) : undefined;
  const isValid =
    claims?.aud === `${world.url}/api/` &&
    claims.generation === world.identity.generation &&
    claims.exp * 1000 > world.clock.now().getTime();
  const account = isValid && world.hospital.accounts.find(({ userKey }) => userKey === claims.sub);
  if (!account) throw new Refusal(401, { Message: 'Authorization has been denied.' });
  return account;
}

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
