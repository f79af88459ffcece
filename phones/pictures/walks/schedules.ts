import { MAYA, NORTHFIELD, OWEN, PRIYA, SAMUEL } from '../../../journeys/support/names.ts';
import { DAY, giveShift, OWN_SHIFT, type Walk } from './support.ts';

const INSTRUCTIONS = `<p>Ask the <b>charge nurse</b>:</p>
<table><tr><th>Ward</th><th>Day</th><th>Night</th></tr>
<tr><td>ICU</td><td>555-0141</td><td>555-0142</td></tr><tr><td>ED</td><td></td><td>555-0144</td></tr></table>
<img alt="Way to the ward" src="https://example.org/way.png">`;

export const schedules: Record<string, Walk> = {
  async schedules(priya) {
    await priya.signsIn(PRIYA);
    await priya.taps('Tab:Schedules');
    await priya.takesPicture('schedules');
    await priya.taps('Daily Schedule');
    await priya.takesPicture('daily schedule');
  },
  async date(owen) {
    await owen.signsIn(OWEN);
    await owen.taps(/select date/);
    await owen.takesPicture('date');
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
  async instructions(owen, service) {
    giveShift(service);
    const task = { contactInstructions: INSTRUCTIONS };
    service.changeEntries(OWEN, NORTHFIELD, DAY, { task });
    await owen.signsIn(OWEN);
    await owen.taps(OWN_SHIFT);
    await owen.takesPicture('table and picture');
  },
  async search(owen) {
    await owen.signsIn(OWEN);
    await owen.taps('Header:Search');
    await owen.takesPicture('search');
  },
  async colleague(priya) {
    await priya.signsIn(PRIYA);
    await priya.taps(/^Schedule:Select:PNAI:OR 1:2026-06-10/);
    await priya.taps(/MBRO/);
    await priya.takesPicture('colleague');
  },
  async clinic(priya) {
    await priya.signsIn(PRIYA);
    await priya.takesPicture('home');
    await priya.taps(/^Schedule:Select:PNAI:CR 1.*:2026-06-10/);
    await priya.takesPicture('visit');
    await priya.taps('Details');
    await priya.takesPicture('surgeon');
  },
  async scheduleView(maya) {
    await maya.signsIn(MAYA);
    await maya.taps(NORTHFIELD);
    await maya.taps('Header:More');
    await maya.taps('Schedule Settings');
    await maya.taps('Schedule Layout');
    await maya.takesPicture('layouts');
    await maya.taps('List');
    await maya.taps('Default Schedule View');
    await maya.takesPicture('views');
  },
  async staffSchedule(samuel) {
    await samuel.signsIn(SAMUEL);
    await samuel.taps('ICU');
    await samuel.taps('Month');
    await samuel.takesPicture('month');
    await samuel.taps('By Staff');
    await samuel.takesPicture('orders');
  },
  async found(owen) {
    await owen.signsIn(OWEN);
    await owen.taps('Header:Search');
    await owen.takesPicture('field');
    await owen.types('TextSearch:SearchField', 'xyz');
    await owen.takesPicture('nothing found');
  },
  async page(owen, service) {
    giveShift(service);
    await owen.signsIn(OWEN);
    await owen.taps(OWN_SHIFT);
    await owen.taps('Page');
    await owen.takesPicture('page');
  },
  async tracker(samuel, service) {
    service.sendAssignments(PRIYA, NORTHFIELD, { date: DAY });
    await samuel.signsIn(SAMUEL);
    await samuel.taps('Tab:Messages');
    await samuel.taps('NavTab:DailyAssignmentNotificationTracker');
    await samuel.takesPicture('tracker');
  },
  async assignments(priya) {
    await priya.signsIn(PRIYA);
    await priya.taps('Tab:Messages');
    await priya.taps('NavTab:NotificationCenterNotifications');
    await priya.taps(/^Your assignments on/);
    await priya.takesPicture('assignments');
  },
};
