import { GRACE, MAYA, NORTHFIELD, OWEN, PRIYA, SAMUEL } from '../../journeys/support/names.ts';
import type { Service } from '../../service/server.ts';
import type { Person } from '../people/person.ts';

type Walker = Person & { takesPicture: (name: string) => Promise<void> };
type Walk = (person: Walker, service: Service['steer']) => Promise<void>;

const SHIFT = /^Schedule:Select:/;

export const WALKS: Record<string, Walk> = {
  async start(maya) {
    await maya.sees('Log In');
    await maya.takesPicture('sign in');
    await maya.signsIn(MAYA);
    await maya.sees(NORTHFIELD);
    await maya.takesPicture('company');
    await maya.taps(NORTHFIELD);
    await maya.sees(SHIFT);
    await maya.takesPicture('home');
    await maya.taps('Month');
    await maya.takesPicture('month');
    await maya.taps('List');
    await maya.taps(SHIFT);
    await maya.takesPicture('shift');
  },
  async requests(owen) {
    await owen.signsIn(OWEN);
    await owen.taps('Tab:Requests');
    await owen.takesPicture('requests');
    await owen.taps('Create Request');
    await owen.takesPicture('new request');
    await owen.taps('GuidedRequest:Task');
    await owen.takesPicture('tasks');
    await owen.taps('Select:tasks:VAC');
    await owen.taps(/^Start Date/);
    await owen.takesPicture('days hint');
    await owen.taps('OK');
    await owen.takesPicture('days');
  },
  async swaps(owen, service) {
    for (const task of ['ED D', 'ED N']) {
      const date = '2026-06-18';
      const key = service.addShift(PRIYA, NORTHFIELD, { date, task });
      service.addSwap(NORTHFIELD, { to: OWEN, shift: { key, date } });
    }
    await owen.signsIn(OWEN);
    await owen.taps('Tab:Swaps');
    await owen.takesPicture('swaps');
    await owen.taps(/^SwapsCard:|-Way Swap, /);
    await owen.takesPicture('swap');
  },
  async messages(owen) {
    await owen.signsIn(OWEN);
    await owen.taps('Tab:Messages');
    await owen.takesPicture('messages');
    await owen.taps(/^MessageThread:/);
    await owen.sees('messageInput');
    await owen.takesPicture('conversation');
    await owen.taps('Navigation:Back');
    await owen.taps('NavTab:NotificationCenterNotifications');
    await owen.takesPicture('notifications');
  },
  async compose(owen) {
    await owen.signsIn(OWEN);
    await owen.taps('Tab:Messages');
    await owen.taps('Compose Message');
    await owen.takesPicture('recipients');
    await owen.taps('Ben Berger');
    await owen.taps('Next');
    await owen.takesPicture('new message');
  },
  async schedules(priya) {
    await priya.signsIn(PRIYA);
    await priya.taps('Tab:Schedules');
    await priya.takesPicture('schedules');
    await priya.taps('Daily Schedule');
    await priya.takesPicture('daily schedule');
  },
  async clock(owen) {
    await owen.signsIn(OWEN);
    await owen.taps('Clock In');
    await owen.takesPicture('clock in');
    await owen.taps('Header:HamburgerMenu');
    await owen.takesPicture('menu');
    await owen.taps('Header:HamburgerMenu:TimeClock');
    await owen.takesPicture('time');
  },
  async lock(grace) {
    await grace.signsIn(GRACE);
    await grace.taps(NORTHFIELD);
    await grace.sees('Header:Home');
    await grace.leavesAndReturns();
    await grace.sees('Enter PIN');
    await grace.takesPicture('PIN');
  },
  async settings(grace) {
    await grace.signsIn(GRACE);
    await grace.taps(NORTHFIELD);
    await grace.taps('Header:HamburgerMenu');
    await grace.taps('Header:HamburgerMenu:UserSettings');
    await grace.takesPicture('settings');
    await grace.taps('Biometrics & PIN Security');
    await grace.takesPicture('security');
  },
  async approver(samuel) {
    await samuel.signsIn(SAMUEL);
    await samuel.takesPicture('schedules');
    await samuel.taps('Tab:Requests');
    await samuel.takesPicture('requests');
    await samuel.taps(/^Requests:\w+:/);
    await samuel.takesPicture('request');
  },
  async busy(owen, service) {
    service.hold({ path: 'timeclock/punches/clockin' });
    await owen.signsIn(OWEN);
    await owen.taps('Clock In');
    await owen.takesPicture('busy button');
    await owen.taps('Header:More');
    await owen.takesPicture('sheet');
  },
  async date(owen) {
    await owen.signsIn(OWEN);
    await owen.taps(/select date/);
    await owen.takesPicture('date');
  },
  async split(owen, service) {
    const date = '2026-06-11';
    service.removeShifts(OWEN, NORTHFIELD, date);
    service.addShift(OWEN, NORTHFIELD, { date, task: 'ED N', start: '19:00', end: '07:00' });
    await owen.signsIn(OWEN);
    await owen.taps(/^Schedule:Select:OPRA:ED N:2026-06-11/);
    await owen.taps('Split Shift');
    await owen.takesPicture('split');
    await owen.taps('Add a Split Time');
    await owen.takesPicture('split time');
  },
  async selfScheduling(owen) {
    await owen.signsIn(OWEN);
    await owen.taps('Self Scheduling Period Open');
    await owen.takesPicture('periods');
    await owen.taps(/^SelfScheduling:OpenPeriod:/);
    await owen.takesPicture('month');
  },
  async startSwap(owen, service) {
    const date = '2026-06-11';
    service.removeShifts(OWEN, NORTHFIELD, date);
    service.addShift(OWEN, NORTHFIELD, { date, task: 'ED N', start: '19:00', end: '07:00' });
    await owen.signsIn(OWEN);
    await owen.taps(/^Schedule:Select:OPRA:ED N:2026-06-11/);
    await owen.taps('ScheduleEntryDetails:SwapButton');
    await owen.takesPicture('kinds');
    await owen.taps(/^Swap 1-Way/);
    await owen.takesPicture('colleagues');
    await owen.taps('Swaps:SelectStaff:MBRO');
    await owen.sees('Header:Swapping Cart');
    await owen.takesPicture('cart');
  },
  async market(owen) {
    await owen.signsIn(OWEN);
    await owen.taps('Tab:Schedules');
    await owen.taps('Available Shifts');
    await owen.takesPicture('market');
  },
  async punches(owen) {
    await owen.signsIn(OWEN);
    await owen.taps(/^Schedule:Select:OPRA:ICU N:2026-06-11/);
    await owen.takesPicture('shift');
    await owen.taps('Manage Time Punches');
    await owen.takesPicture('punches');
  },
  async contact(grace) {
    await grace.signsIn(GRACE);
    await grace.taps(NORTHFIELD);
    await grace.taps('Header:HamburgerMenu');
    await grace.taps('Header:HamburgerMenu:UserSettings');
    await grace.taps('Contact Information');
    await grace.takesPicture('contact');
  },
  async scheduleSettings(grace) {
    await grace.signsIn(GRACE);
    await grace.taps(NORTHFIELD);
    await grace.taps('Header:HamburgerMenu');
    await grace.taps('Header:HamburgerMenu:UserSettings');
    await grace.taps('Schedule Settings');
    await grace.takesPicture('schedule settings');
  },
  async cases(priya) {
    await priya.signsIn(PRIYA);
    await priya.taps(/^Schedule:Select:PNAI:OR 1:2026-06-10/);
    await priya.takesPicture('case');
  },
  async ward(samuel) {
    await samuel.signsIn(SAMUEL);
    await samuel.taps('ICU');
    await samuel.takesPicture('ward');
  },
  async limits(owen) {
    await owen.signsIn(OWEN);
    await owen.taps('Tab:Requests');
    await owen.taps('NavTab:RequestLimits');
    await owen.takesPicture('limits');
    await owen.taps('NavTab:RequestHistory');
    await owen.takesPicture('history');
  },
  async search(owen) {
    await owen.signsIn(OWEN);
    await owen.taps('Header:Search');
    await owen.takesPicture('search');
  },
  async rejecting(samuel, service) {
    service.addRequest(NORTHFIELD, { email: OWEN, date: '2026-07-01' });
    service.changeRights(SAMUEL, NORTHFIELD, { isRequestBundlingAndWorkflowsEnabled: false });
    await samuel.signsIn(SAMUEL);
    await samuel.taps('Tab:Requests');
    await samuel.taps(/^Requests:\w+:2026-07-01/);
    await samuel.takesPicture('request');
    service.hold({ path: 'request/approve' });
    await samuel.taps('Approve Request');
    await samuel.takesPicture('approving');
  },
  async swapNote(owen, service) {
    const date = '2026-06-18';
    const key = service.addShift(PRIYA, NORTHFIELD, { date, task: 'ED D' });
    service.addSwap(NORTHFIELD, { to: OWEN, shift: { key, date } });
    await owen.signsIn(OWEN);
    await owen.taps('Tab:Swaps');
    await owen.taps(/1-Way Swap, .*June 18/);
    await owen.taps('Add Note');
    await owen.takesPicture('note');
  },
  async busyCart(owen, service) {
    const date = '2026-06-11';
    service.removeShifts(OWEN, NORTHFIELD, date);
    service.addShift(OWEN, NORTHFIELD, { date, task: 'ED N', start: '19:00', end: '07:00' });
    await owen.signsIn(OWEN);
    await owen.taps(/^Schedule:Select:OPRA:ED N:2026-06-11/);
    await owen.taps('ScheduleEntryDetails:SwapButton');
    await owen.taps(/^Swap 1-Way/);
    await owen.taps('Swaps:SelectStaff:MBRO');
    await owen.sees('Header:Swapping Cart');
    service.hold({ path: 'swap/submitSwapCart' });
    await owen.taps('SwappingCart:Submit');
    await owen.takesPicture('submitting');
  },
  async firstCompany(grace, service) {
    service.hold({ path: 'user/staff' });
    await grace.signsIn(GRACE);
    await grace.taps(NORTHFIELD);
    await grace.takesPicture('entering');
  },
  async plainClock(owen, service) {
    service.setSwitch(951, false);
    await owen.signsIn(OWEN);
    await owen.taps('Clock In');
    await owen.sees(/^Clocked in/);
    await owen.takesPicture('clocked in');
    service.hold({ path: 'timeclock/punches/clockout' });
    await owen.taps('Clock Out');
    await owen.takesPicture('clocking out');
  },
  async sending(owen, service) {
    await owen.signsIn(OWEN);
    await owen.taps('Tab:Messages');
    await owen.taps('Compose Message');
    await owen.taps('Ben Berger');
    await owen.taps('Next');
    await owen.types('Message', 'Can we swap?');
    service.hold({ path: 'messaging/*' });
    service.hold({ path: 'message/*' });
    await owen.taps('Send');
    await owen.takesPicture('sending');
  },
};
