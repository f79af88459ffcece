import { NORTHFIELD, OWEN, PRIYA, SAMUEL } from '../../../journeys/support/names.ts';
import type { Walk } from './support.ts';

export const messages: Record<string, Walk> = {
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
  async threads(owen) {
    await owen.signsIn(OWEN);
    await owen.taps('Tab:Messages');
    await owen.taps('Header:More');
    await owen.takesPicture('sheet');
    await owen.taps('Select To Archive');
    await owen.takesPicture('selecting');
  },
  async thread(owen) {
    await owen.signsIn(OWEN);
    await owen.taps('Tab:Messages');
    await owen.taps(/^MessageThread:/);
    await owen.taps('Messages:Details');
    await owen.takesPicture('details');
  },
  async read(owen, service) {
    const message = { to: [PRIYA, SAMUEL], subject: 'Beds', content: 'Two are free.' };
    const threadKey = service.addMessage(OWEN, NORTHFIELD, message);
    service.readMessages(PRIYA, NORTHFIELD, threadKey);
    await owen.signsIn(OWEN);
    await owen.taps('Tab:Messages');
    await owen.taps('Beds');
    await owen.takesPicture('by one of two');
  },
  async unsent(owen, service) {
    service.answer({ method: 'POST', path: 'messaging/*' }, 400, {}, 'always');
    await owen.signsIn(OWEN);
    await owen.taps('Tab:Messages');
    await owen.taps(/^MessageThread:/);
    await owen.sees('messageInput');
    await owen.takesPicture('conversation');
    await owen.types('messageInput', 'Can we swap the night of the 18th for your day on the 20th?');
    await owen.taps('Send');
    await owen.sees(/not sent/i);
    await owen.takesPicture('not sent');
  },
  async recipients(owen) {
    await owen.signsIn(OWEN);
    await owen.taps('Tab:Messages');
    await owen.taps('Compose Message');
    for (const name of ['Ada Abbott', 'Alice Carver', 'Ben Berger']) await owen.taps(name);
    await owen.takesPicture('chosen');
    await owen.taps('Next');
    await owen.takesPicture('message');
  },
  async notices(owen, service) {
    const about = { StaffMemberScheduleChangesSnapshotKey: '2026-06-09 2026-06-10' };
    service.addNotice(OWEN, NORTHFIELD, { type: 51, title: 'Schedule changed', about });
    await owen.signsIn(OWEN);
    await owen.taps('Tab:Messages');
    await owen.taps('NavTab:NotificationCenterNotifications');
    await owen.taps(/Schedule changed/);
    await owen.takesPicture('changed days');
    await owen.taps('Navigation:Back');
    await owen.taps('Header:More');
    await owen.taps('Settings');
    await owen.takesPicture('ways');
  },
  async archive(owen) {
    await owen.signsIn(OWEN);
    await owen.taps('Tab:Messages');
    await owen.taps('NavTab:NotificationCenterArchive');
    await owen.takesPicture('nothing');
  },
};
