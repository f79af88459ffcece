import type { Account, Company, Membership } from './types.ts';

export type HospitalSize = 'small' | 'large';

export type Hospital = {
  size: HospitalSize;
  companies: Company[];
  accounts: Account[];
  switches: Map<number, boolean>;
  accountByEmail: (email: string) => Account | undefined;
  membership: (account: Account, companyKey: string) => Membership | undefined;
  companiesOf: (userKey: string) => Company[];
  addAccount: (
    account: Pick<Account, 'email' | 'firstName' | 'lastName' | 'creationDateUtc'>,
  ) => Account;
};
export function createHospital(size: HospitalSize, _now: Date): Hospital {
  const accounts: Account[] = [
    {
      userKey: 'u1',
      email: 'maya.brooks@example.org',
      firstName: 'Maya',
      lastName: 'Brooks',
      isDozaraAdmin: false,
      creationDateUtc: '2020-01-01T00:00:00Z',
      isEnhancedSecurity: false,
      mobileAuthorizationType: 0,
      memberships: [],
    },
  ];
  const accountByEmail = (email: string) => accounts.find((a) => a.email === email.toLowerCase());
  return {
    size,
    companies: [],
    accounts,
    switches: new Map(),
    accountByEmail,
    membership: (a, k) => a.memberships.find((m) => m.companyKey === k),
    companiesOf: () => [],
    addAccount: (a) => {
      const n = {
        userKey: `u${accounts.length + 1}`,
        isDozaraAdmin: false,
        isEnhancedSecurity: false,
        mobileAuthorizationType: 0 as const,
        memberships: [],
        ...a,
      };
      accounts.push(n);
      return n;
    },
  };
}
