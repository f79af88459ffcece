import { type Company, createCompanies } from './companies.ts';
import { createContactInformation } from './contact.ts';
import { dayNumber } from './days.ts';
import { keyOf } from './keys.ts';
import { type Account, createAccounts, type Membership } from './people.ts';
import { rights } from './rights.ts';
import { createShifts, type ShiftsOn } from './shifts.ts';
import { createStaff, type StaffMember } from './staff.ts';
import { createSwitches } from './switches.ts';
import { createTasks, type Task } from './tasks.ts';

export type HospitalSize = 'small' | 'large';

/** What one company plans with. */
export type Rota = {
  staff: StaffMember[];
  openShift: StaffMember;
  tasks: Task[];
  shiftsOn: ShiftsOn;
};

export type Hospital = {
  size: HospitalSize;
  switches: Map<number, boolean>;
  companies: Company[];
  accounts: Account[];
  /** By company key. */
  rotas: Map<string, Rota>;
};

const SMALL = { staffCount: 24, unitCount: 3, weeksBefore: 13, weeksAfter: 26 };
const LARGE = { staffCount: 1000, unitCount: 10, weeksBefore: 5, weeksAfter: 10 };

/** The large one has 1,000 staff and 60,000 shifts in its first company. */
export function createHospital(size: HospitalSize, now: Date): Hospital {
  const companies = createCompanies();
  const accounts = createAccounts(companies);
  const today = dayNumber(now.toISOString().slice(0, 10));

  const createRota = ({ companyKey }: Company, index: number): [string, Rota] => {
    const { staffCount, unitCount, ...weeks } = size === 'large' && index === 0 ? LARGE : SMALL;
    const scheduled = accounts.filter((account) =>
      membershipIn(account, companyKey)?.profiles.some((one) => one.rights.isScheduledUser),
    );
    const people = createStaff(index, scheduled, staffCount);
    const tasks = createTasks(index, unitCount);
    const shiftsOn = createShifts({ companyNumber: index, today, ...weeks, ...people, ...tasks });
    const allTasks = [...tasks.work, ...tasks.absences, tasks.leave];
    return [companyKey, { ...people, tasks: allTasks, shiftsOn }];
  };

  return {
    size,
    switches: createSwitches(),
    companies,
    accounts,
    rotas: new Map(companies.map(createRota)),
  };
}

export const accountByEmail = ({ accounts }: Hospital, email: string) =>
  accounts.find((one) => one.email === email.trim().toLowerCase());

export function companiesOf({ companies }: Hospital, account: Account) {
  return companies.filter(({ companyKey }) => membershipIn(account, companyKey));
}

/** Administrators of the service may enter every company. */
export function membershipIn(account: Account, companyKey: string): Membership | undefined {
  const own = account.memberships.find((one) => one.companyKey === companyKey);
  return own ?? (account.isDozaraAdmin ? visitOfAdministrator(companyKey) : undefined);
}

function visitOfAdministrator(companyKey: string): Membership {
  const profile = {
    userProfileKey: keyOf('profile', 0),
    name: 'Administrator',
    timeClockTabAccessTypeKey: 1 as const,
    rights: { ...rights.everything(), isScheduledUser: false, isProfileSwitchingEnabled: false },
  };
  return {
    companyKey,
    profiles: [profile],
    selectedProfileKey: profile.userProfileKey,
    unreadMessages: 0,
    contact: createContactInformation(),
  };
}
