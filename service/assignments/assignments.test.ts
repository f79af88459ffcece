import assert from 'node:assert/strict';
import { test } from 'node:test';
import { NORTHFIELD, serveNorthfield } from '../testing/northfield.ts';

const HOSPITAL = 'Northfield General Hospital';
const OWEN = 'owen.pratt@example.org';
const SAMUEL = 'samuel.whitlock@example.org';

const service = serveNorthfield();

const call = (email: string, path: string, body?: object) => service.ask(email, path, { body });

test('assignments are sent, confirmed by whom they are for, and sent anew', async () => {
  const key = service.steer.sendAssignments(OWEN, HOSPITAL);
  const statuses = () =>
    service.steer
      .sentAssignments(HOSPITAL)
      .filter(({ name }) => name === 'Owen Pratt')
      .map(({ status }) => status);
  const record = `daily/fetchDailyNotificationAssignments?NotificationEventKey=${key}`;
  assert.equal((await call(SAMUEL, record)).status, 204);
  assert.partialDeepStrictEqual(await (await call(OWEN, record)).json(), {
    Date: '2027-03-10T00:00:00',
    ConfirmationStatus: 1,
  });

  const notice = service.steer.notices(OWEN, HOSPITAL).find(({ type }) => type === 40);
  const confirm = { CompanyKey: NORTHFIELD, NotificationCenterItemKey: notice?.key };
  const path = 'daily/confirmNotificationAssignment';
  assert.equal((await call(SAMUEL, path, confirm)).status, 404);
  assert.equal((await call(OWEN, path, confirm)).status, 204);
  assert.deepEqual(statuses(), ['confirmed']);

  const item = { NotificationTrackerItemKey: key, NotificationType: 40 };
  const again = { CompanyKey: NORTHFIELD, NotificationTrackerItems: [item] };
  assert.equal((await call(OWEN, 'tracker/ResendNotifications', again)).status, 403);
  assert.equal((await call(SAMUEL, 'tracker/ResendNotifications', again)).status, 204);
  assert.deepEqual(statuses(), ['outdated', 'unconfirmed']);
});
