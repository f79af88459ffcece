import { NORTHFIELD, OWEN } from '../../../journeys/support/names.ts';
import { DAY, giveShift, OWN_SHIFT, type Walk } from './support.ts';

export const time: Record<string, Walk> = {
  async clock(owen) {
    await owen.signsIn(OWEN);
    await owen.taps('Clock In');
    await owen.takesPicture('clock in');
    await owen.taps('Header:HamburgerMenu');
    await owen.takesPicture('menu');
    await owen.taps('Header:HamburgerMenu:TimeClock');
    await owen.takesPicture('time');
  },
  async busy(owen, service) {
    service.hold({ path: 'timeclock/punches/clockin' });
    await owen.signsIn(OWEN);
    await owen.taps('Clock In');
    await owen.takesPicture('busy button');
    await owen.taps('Header:More');
    await owen.takesPicture('sheet');
  },
  async punches(owen) {
    await owen.signsIn(OWEN);
    await owen.taps(/^Schedule:Select:OPRA:ICU N:2026-06-11/);
    await owen.takesPicture('shift');
    await owen.taps('Manage Time Punches');
    await owen.takesPicture('punches');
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
  async editPunch(owen, service) {
    const key = giveShift(service, 'ICU D', {
      entry: { isTimePunchAttestationEnabled: true },
    });
    const shift = { key, date: DAY };
    service.changeTimeClock(NORTHFIELD, { isAttested: true, timeTasks: ['Regular', 'Training'] });
    const punchKey = service.addPunch(OWEN, NORTHFIELD, {
      ...{ shift, start: `${DAY}T11:02:00Z`, end: `${DAY}T16:00:00Z` },
      note: 'Badge reader was down',
    });
    service.addPunchRequest(OWEN, NORTHFIELD, { shift, punchKey, start: `${DAY}T11:30:00Z` });
    await owen.signsIn(OWEN);
    await owen.taps(OWN_SHIFT);
    await owen.taps('Manage Time Punches');
    await owen.takesPicture('punches');
    await owen.taps('ManageTimePunches:Punch');
    await owen.takesPicture('punch');
  },
  async newPunch(owen, service) {
    service.changeTimeClock(NORTHFIELD, {
      timeTasks: ['Regular', 'Training'],
      places: ['Main Entrance', 'East Wing'],
    });
    const date = '2026-06-10';
    service.addShift(OWEN, NORTHFIELD, { date, start: '08:00', end: '16:00' });
    service.addShift(OWEN, NORTHFIELD, { date, start: '10:00', end: '18:00' });
    await owen.signsIn(OWEN);
    await owen.taps('Clock In');
    await owen.takesPicture('new punch');
    await owen.taps('TimeClock:Assignment');
    await owen.takesPicture('assignments');
    await owen.taps('Cancel');
    await owen.taps('TimeClock:Location');
    await owen.takesPicture('places');
  },
  async transfer(owen, service) {
    service.changeTimeClock(NORTHFIELD, {
      timeTasks: ['Regular', 'Training'],
      places: ['Main Entrance', 'East Wing'],
    });
    service.addPunch(OWEN, NORTHFIELD, { start: '2026-06-10T11:00:00Z' });
    await owen.signsIn(OWEN);
    await owen.taps('Transfer');
    await owen.takesPicture('transfer');
  },
  async clockOut(owen, service) {
    service.changeTimeClock(NORTHFIELD, { isAttested: true });
    service.changeRights(OWEN, NORTHFIELD, { isMealBreakSignOffEnabled: true });
    service.addPunch(OWEN, NORTHFIELD, { start: '2026-06-10T03:00:00Z' });
    await owen.signsIn(OWEN);
    await owen.taps('Clock Out');
    await owen.takesPicture('question');
    await owen.taps(/^No\b/);
    await owen.takesPicture('override');
    await owen.taps('TimeClock:Meal Break Override');
    await owen.takesPicture('overrides');
  },
  async targets(owen) {
    await owen.signsIn(OWEN);
    await owen.taps(/Jun 8 - Jun 21$/);
    await owen.takesPicture('targets');
  },
};
