import { PASSWORD, type Place, type TestAccount, accounts as testAccounts } from '../accounts.ts';
import type { Company } from './companies.ts';
import { type ContactInformation, createContactInformation } from './contact.ts';
import { keyOf } from './keys.ts';
import type { Rights } from './rights.ts';

type Profile = {
  userProfileKey: string;
  name: string;
  /** 0 none, 1 administrator, 2 and 3 see all or their own, 4 and 5 change their own. */
  timeClockTabAccessTypeKey: 0 | 1 | 2 | 3 | 4 | 5;
  rights: Rights;
};

/** A person's place in one company. */
export type Membership = {
  companyKey: string;
  profiles: Profile[];
  selectedProfileKey?: string;
  unreadMessages: number;
  contact: ContactInformation;
};

export type Account = {
  userKey: string;
  email: string;
  password: string;
  firstName: string;
  lastName: string;
  /** What it is good for in tests. */
  use: string;
  isDozaraAdmin: boolean;
  creationDateUtc: string;
  isEnhancedSecurity: boolean;
  pin?: string;
  /** 0 none, 1 undecided, 2 fingerprint, 3 PIN. */
  mobileAuthorizationType: 0 | 1 | 2 | 3;
  memberships: Membership[];
};

export const createAccounts = (companies: Company[]): Account[] =>
  testAccounts.map((account, index) => createAccount(account, index, companies));

function createAccount(account: TestAccount, index: number, companies: Company[]): Account {
  const {
    email,
    use,
    name,
    places,
    pin,
    isDozaraAdmin = false,
    isEnhancedSecurity = false,
  } = account;
  return {
    userKey: keyOf('account', index + 1),
    email,
    password: PASSWORD,
    firstName: name[0],
    lastName: name[1],
    use,
    isDozaraAdmin,
    creationDateUtc: '2024-05-06T13:20:00Z',
    isEnhancedSecurity,
    pin,
    mobileAuthorizationType: pin ? 3 : isEnhancedSecurity ? 1 : 0,
    memberships: places.map((place, placeIndex) =>
      createMembership(place, index * 100 + placeIndex * 10, companies),
    ),
  };
}

type NewAccount = { number: number } & Pick<
  Account,
  'email' | 'password' | 'firstName' | 'lastName' | 'creationDateUtc'
>;

/** Made on the sign-in page; belongs to no company until an administrator adds it to one. */
export const createNewAccount = ({ number, ...account }: NewAccount): Account => ({
  ...account,
  userKey: keyOf('account', number),
  use: 'created here',
  isDozaraAdmin: false,
  isEnhancedSecurity: false,
  mobileAuthorizationType: 0,
  memberships: [],
});

export function createMembership(place: Place, firstKey: number, companies: Company[]): Membership {
  const company = companies.find(({ name }) => name === place.company);
  const roles = Object.entries(place.profiles);
  const profiles = roles.map(([name, createRights], index): Profile => {
    const rights = createRights();
    return {
      userProfileKey: keyOf('profile', firstKey + index + 1),
      name,
      timeClockTabAccessTypeKey: rights.isTimeClockEnabled ? 4 : 0,
      rights: {
        ...rights,
        isProfileSwitchingEnabled: rights.isProfileSwitchingEnabled || roles.length > 1,
      },
    };
  });
  return {
    companyKey: company?.companyKey ?? '',
    profiles,
    selectedProfileKey: profiles[0]?.userProfileKey,
    unreadMessages: place.unreadMessages ?? 0,
    contact: createContactInformation(),
  };
}
