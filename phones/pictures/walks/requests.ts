import { NORTHFIELD, OWEN, SAMUEL } from '../../../journeys/support/names.ts';
import { RequestType } from '../../../service/requests/requestBook.ts';
import { giveShift, OWN_SHIFT, type Walk } from './support.ts';

export const requests: Record<string, Walk> = {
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
  async approver(samuel) {
    await samuel.signsIn(SAMUEL);
    await samuel.takesPicture('schedules');
    await samuel.taps('Tab:Requests');
    await samuel.takesPicture('requests');
    await samuel.taps(/^Requests:\w+:/);
    await samuel.takesPicture('request');
  },
  async limits(owen) {
    await owen.signsIn(OWEN);
    await owen.taps('Tab:Requests');
    await owen.taps('NavTab:RequestLimits');
    await owen.takesPicture('limits');
    await owen.taps('NavTab:RequestHistory');
    await owen.takesPicture('history');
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
  async removing(samuel, service) {
    const removal = { email: OWEN, date: '2026-07-01', task: 'ICU D', type: RequestType.remove };
    service.addRequest(NORTHFIELD, removal);
    service.changeRights(SAMUEL, NORTHFIELD, { isRequestBundlingAndWorkflowsEnabled: false });
    await samuel.signsIn(SAMUEL);
    await samuel.taps('Tab:Requests');
    await samuel.taps(/^Requests:\w+:2026-07-01/);
    await samuel.takesPicture('summary');
    await samuel.taps(/Owen Pratt/);
    await samuel.takesPicture('request');
  },
  async leave(owen) {
    await owen.signsIn(OWEN);
    await owen.taps('Tab:Requests');
    await owen.taps('Create Request');
    await owen.taps('GuidedRequest:Task');
    await owen.taps('Select:tasks:FML');
    await owen.taps(/^Start Date/);
    await owen.taps('OK');
    // A picture takes as long as people do: sooner, the next tap would count as the second half of the last one.
    await owen.takesPicture('days');
    await owen.taps(/June 18/);
    await owen.takesPicture('first day');
    await owen.taps(/June 19/);
    await owen.takesPicture('days chosen');
    await owen.taps('Done');
    await owen.takesPicture('request');
    await owen.taps('Next');
    await owen.takesPicture('form');
    await owen.taps(/^Kind Of Leave/);
    await owen.takesPicture('kinds');
    await owen.taps('Care');
    await owen.taps(/^People To Tell/);
    await owen.takesPicture('people');
  },
  async education(owen) {
    await owen.signsIn(OWEN);
    await owen.taps('Tab:Requests');
    await owen.taps('Create Request');
    await owen.taps('GuidedRequest:Task');
    await owen.taps('Select:tasks:EDU');
    await owen.takesPicture('request');
    await owen.taps('Cancel');
    await owen.takesPicture('question');
  },
  async shiftRequest(owen) {
    await owen.signsIn(OWEN);
    await owen.taps('Tab:Requests');
    await owen.taps('Create Request');
    await owen.taps('GuidedRequest:Task');
    await owen.taps('Select:tasks:ICU D');
    await owen.takesPicture('request');
  },
  async bundle(samuel, service) {
    for (const date of ['2026-06-18', '2026-06-19']) {
      service.addRequest(NORTHFIELD, { email: OWEN, task: 'ICU D', bundleKey: 'days', date });
    }
    await samuel.signsIn(SAMUEL);
    await samuel.taps('Tab:Requests');
    await samuel.taps(/^Requests:ActionNeeded:2026-06-18.*ICU D/);
    await samuel.takesPicture('days');
    await samuel.taps('NavTab:RequestLogs');
    await samuel.takesPicture('log');
    await samuel.taps('NavTab:RequestAssignments');
    await samuel.taps('Approver Actions');
    await samuel.takesPicture('actions');
    await samuel.taps('Return');
    await samuel.takesPicture('note');
  },
  async handOn(samuel, service) {
    for (const date of ['2026-06-18', '2026-06-19']) {
      service.addRequest(NORTHFIELD, { email: OWEN, task: 'ICU D', bundleKey: 'days', date });
    }
    await samuel.signsIn(SAMUEL);
    await samuel.taps('Tab:Requests');
    await samuel.taps(/^Requests:ActionNeeded:2026-06-18.*ICU D/);
    await samuel.taps('Advance');
    await samuel.takesPicture('approvers');
    await samuel.taps('Select:approvers:Alice Carver');
    await samuel.takesPicture('advance');
  },
  async ticket(samuel) {
    await samuel.signsIn(SAMUEL);
    await samuel.taps('Tab:Requests');
    await samuel.taps(/^Request:ChangeLog:2026-06-19/);
    await samuel.takesPicture('ticket');
    await samuel.taps('Approve');
    await samuel.takesPicture('note');
  },
  async removal(owen, service) {
    giveShift(service);
    await owen.signsIn(OWEN);
    await owen.taps(OWN_SHIFT);
    await owen.taps('Request To Remove');
    await owen.takesPicture('removal');
    await owen.taps(/^Approver/);
    await owen.takesPicture('approvers');
    await owen.taps('Filter by tags');
    await owen.takesPicture('tags');
  },
};
