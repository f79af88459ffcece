import { GRACE, MAYA, NOAH, NORTHFIELD, OWEN, PRIYA } from '../../../journeys/support/names.ts';
import type { Walk } from './support.ts';

const ALICE = 'alice.carver@example.org';
const LEO = 'leo.marsh@example.org';
const RUTH = 'ruth.odell@example.org';
const TOM = 'tom.reeve@example.org';

const SHIFT = /^Schedule:Select:/;

export const entrance: Record<string, Walk> = {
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
  async lock(grace) {
    await grace.signsIn(GRACE);
    await grace.taps(NORTHFIELD);
    await grace.sees('Header:Home');
    await grace.leavesAndReturns();
    await grace.sees('Enter PIN');
    await grace.takesPicture('PIN');
  },
  async firstCompany(grace, service) {
    service.hold({ path: 'user/staff' });
    await grace.signsIn(GRACE);
    await grace.taps(NORTHFIELD);
    await grace.takesPicture('entering');
  },
  async newPin(leo) {
    await leo.signsIn(LEO);
    await leo.takesPicture('choice');
    await leo.taps('Create PIN');
    await leo.takesPicture('new PIN');
  },
  async noCompany(tom) {
    await tom.signsIn(TOM);
    await tom.takesPicture('none');
  },
  async allCompanies(alice) {
    await alice.signsIn(ALICE);
    await alice.takesPicture('companies');
    await alice.taps(NORTHFIELD);
    await alice.takesPicture('home');
    await alice.taps('Tab:Messages');
    await alice.taps(/^MessageThread:/);
    await alice.sees('messageInput');
    await alice.takesPicture('conversation');
    await alice.types('messageInput', 'Can we swap?');
    await alice.taps('Navigation:Back');
    await alice.taps('Header:HamburgerMenu');
    await alice.taps('Header:HamburgerMenu:SignOut');
    await alice.takesPicture('question');
  },
  async notSaved(owen, service) {
    await owen.signsIn(OWEN);
    await owen.sees('Clock In');
    service.answer({ path: 'timeclock/*' }, 401, {}, 'always');
    await owen.taps('Clock In');
    await owen.taps('Ok');
    await owen.sees('Log In');
    await owen.takesPicture('way in');
  },
  async profiles(priya) {
    await priya.signsIn(PRIYA);
    await priya.taps('Header:HamburgerMenu');
    await priya.taps('Surgeon');
    await priya.takesPicture('profiles');
  },
  async offline(owen, service) {
    await owen.signsIn(OWEN);
    await owen.sees('Clock In');
    service.cutOff(true);
    await owen.taps('Clock In');
    await owen.takesPicture('clock in');
    await owen.taps('OK');
    await owen.taps('Tab:Requests');
    await owen.takesPicture('requests');
  },
  async failing(owen, service) {
    service.answer({ path: 'schedule' }, 500, undefined, 'always');
    await owen.signsIn(OWEN);
    await owen.takesPicture('home');
  },
  async update(owen, service) {
    service.setAppVersion(false, 2);
    await owen.signsIn(OWEN);
    await owen.takesPicture('update');
  },
  async noRights(ruth) {
    await ruth.signsIn(RUTH);
    await ruth.takesPicture('home');
  },
  async allRights(noah) {
    await noah.signsIn(NOAH);
    await noah.takesPicture('home');
    await noah.taps('Header:HamburgerMenu');
    await noah.takesPicture('menu');
  },
};
