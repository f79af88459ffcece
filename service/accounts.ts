import type { CompanyName } from './hospital/companies.ts';
import { type Rights, rights } from './hospital/rights.ts';

/** The password of every test account. */
export const PASSWORD = 'dozara';

export type Place = {
  company: CompanyName;
  /** Work roles by name; the first is the one selected at the start. */
  profiles: Record<string, () => Rights>;
  unreadMessages?: number;
};

export type TestAccount = {
  email: string;
  name: [first: string, last: string];
  use: string;
  places: Place[];
  isDozaraAdmin?: true;
  /** Has to prove who they are before seeing anything; with a PIN once there is one. */
  isEnhancedSecurity?: true;
  pin?: string;
};

/** Who can sign in, and what each is good for. */
export const accounts: TestAccount[] = [
  {
    email: 'maya.brooks@example.org',
    name: ['Maya', 'Brooks'],
    use: 'nurse in two companies, in New York and London: the usual start',
    places: [
      {
        company: 'Northfield General Hospital',
        profiles: { Nurse: rights.nurse },
        unreadMessages: 3,
      },
      {
        company: 'Riverside Children’s Clinic',
        profiles: { Nurse: rights.nurse },
        unreadMessages: 1,
      },
    ],
  },
  {
    email: 'owen.pratt@example.org',
    name: ['Owen', 'Pratt'],
    use: 'nurse in one company: no company to choose',
    places: [{ company: 'Northfield General Hospital', profiles: { Nurse: rights.nurse } }],
  },
  {
    email: 'alice.carver@example.org',
    name: ['Alice', 'Carver'],
    use: 'administrator of the service: can search all companies',
    isDozaraAdmin: true,
    places: [
      {
        company: 'Northfield General Hospital',
        profiles: { Administrator: rights.everything },
        unreadMessages: 120,
      },
      { company: 'Northgate Surgery Center', profiles: { Administrator: rights.everything } },
    ],
  },
  {
    email: 'samuel.whitlock@example.org',
    name: ['Samuel', 'Whitlock'],
    use: 'scheduler without shifts of their own: starts on Schedules',
    places: [{ company: 'Northfield General Hospital', profiles: { Scheduler: rights.scheduler } }],
  },
  {
    email: 'priya.nair@example.org',
    name: ['Priya', 'Nair'],
    use: 'surgeon who can switch between three profiles',
    places: [
      {
        company: 'Northfield General Hospital',
        profiles: {
          Surgeon: rights.surgeon,
          'Charge Nurse': rights.nurse,
          Scheduler: rights.scheduler,
        },
      },
    ],
  },
  {
    email: 'grace.holm@example.org',
    name: ['Grace', 'Holm'],
    use: 'enhanced security with the PIN 1234',
    isEnhancedSecurity: true,
    pin: '1234',
    places: [
      { company: 'Northgate Surgery Center', profiles: { Nurse: rights.nurse } },
      { company: 'Northfield General Hospital', profiles: { Nurse: rights.nurse } },
    ],
  },
  {
    email: 'leo.marsh@example.org',
    name: ['Leo', 'Marsh'],
    use: 'enhanced security, has not set a PIN yet',
    isEnhancedSecurity: true,
    places: [
      { company: 'Northgate Surgery Center', profiles: { Nurse: rights.nurse } },
      { company: 'Northfield General Hospital', profiles: { Nurse: rights.nurse } },
    ],
  },
  {
    email: 'ivy.lund@example.org',
    name: ['Ivy', 'Lund'],
    use: 'one of two companies refuses this device (with switch 647 on)',
    places: [
      { company: 'Lakeview Heart Institute', profiles: { Nurse: rights.nurse } },
      { company: 'Northfield General Hospital', profiles: { Nurse: rights.nurse } },
    ],
  },
  {
    email: 'kenji.mori@example.org',
    name: ['Kenji', 'Mori'],
    use: 'nurse in Tokyo: 24-hour clock, weeks from Monday',
    places: [{ company: 'North Harbour Medical', profiles: { Nurse: rights.nurse } }],
  },
  {
    email: 'camila.rojas@example.org',
    name: ['Camila', 'Rojas'],
    use: 'nurse in Santiago, where clocks change at midnight',
    places: [{ company: 'Clínica del Valle', profiles: { Nurse: rights.nurse } }],
  },
  {
    email: 'noah.finch@example.org',
    name: ['Noah', 'Finch'],
    use: 'every right there is: the longest menu',
    places: [{ company: 'Northfield General Hospital', profiles: { Manager: rights.everything } }],
  },
  {
    email: 'ruth.odell@example.org',
    name: ['Ruth', 'Odell'],
    use: 'no right at all: the shortest menu',
    places: [{ company: 'Old Mill Rehabilitation', profiles: { Visitor: rights.nothing } }],
  },
  {
    email: 'tom.reeve@example.org',
    name: ['Tom', 'Reeve'],
    use: 'belongs to no company',
    places: [],
  },
];
