import { RequestStatusType, RequestType } from 'app/foundation/sharedTypes';
import type { RequestListItem } from '../state';
import { staffCalled, taskCalled } from '../testRequests';
import { type Wish, wasRequested } from './wasRequested';

const draft = { requestStaff: staffCalled('Ann'), requestTask: taskCalled('Day') };

const row = (day: string, more: Partial<RequestListItem> = {}) =>
  ({
    Date: `${day}T00:00:00`,
    StaffMember: staffCalled('Ann'),
    Task: taskCalled('Day').Task,
    RequestType: RequestType.Waitlist,
    RequestStatus: RequestStatusType.PendingAdminApproval,
    ...more,
  }) as RequestListItem;

const [SAT, SUN, MON] = ['2026-03-07', '2026-03-08', '2026-03-09'];
const range: Wish = { StartDate: SAT, EndDate: MON };
const single: Wish = { SelectedDates: [SAT, MON], StartDate: SAT, EndDate: MON };
const early: Wish = { StartDate: SAT, StartTime: '7:00' };
const at = (time: string) => ({ StartDateTimeLocal: `${SAT}T${time}` });

test.each<[string, Wish[], (RequestListItem | null)[], boolean | undefined]>([
  ['each day of a range', [range], [null, row(MON), row(SUN), row(SAT)], true],
  ['two days of three', [range], [row(SAT), row(MON)], false],
  ['two days, and one that can’t be shown', [range], [row(SAT), row(MON), null], undefined],
  ['a day of nobody knows whom', [early], [row(SAT, { StaffMember: undefined })], undefined],
  ['all that were picked', [single], [row(SAT), row(MON)], true],
  ['both parts', [{ StartDate: SAT }, { StartDate: MON }], [row(SAT), row(MON)], true],
  ['somebody else’s', [early], [row(SAT, { StaffMember: staffCalled('Ben') })], false],
  ['another task', [early], [row(SAT, { Task: taskCalled('Night').Task as never })], false],
  ['one that was denied', [early], [row(SAT, { RequestStatus: -2 })], false],
  ['one to be taken off', [early], [row(SAT, { RequestType: RequestType.Delete })], false],
  ['the same day at that time', [early], [row(SAT, at('07:00:00'))], true],
  ['the same day at another time', [early], [row(SAT, at('13:00:00'))], false],
  ['nothing that was asked for', [{}], [], false],
])('whether all was asked for: %s', (_, wishes, history, expected) => {
  expect(wasRequested(draft, wishes, history)).toBe(expected);
});
