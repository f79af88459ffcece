import { NotificationCenterItemConfirmationStatusType as Status } from 'app/foundation/sharedTypes';
import { configureStore } from 'app/root/store';
import { answerCalls, json } from 'app/session/testSupport';
import { resendNotifications, trackerApi, updateConfirmationStatus } from './api';

test('a changed status outlasts an answer that was on its way before', async () => {
  const late = Promise.withResolvers<Response>();
  const answers = [late.promise];
  const listOf = (ConfirmationStatus: Status) =>
    json([{ NotificationTrackerItemKey: 1, StaffMember: {}, ConfirmationStatus }]);
  const service = answerCalls({
    'GET /tracker/FetchNotificationTrackerItems': () => answers.shift() ?? listOf(Status.Confirmed),
    'POST /tracker/SetConfirmationStatus': () => json({}),
  });
  const { dispatch } = configureStore().store;
  const day = { companyKey: 'north', date: '2027-03-10' };
  const asking = dispatch(trackerApi.endpoints.fetchNotificationTrackerItems.initiate(day));
  const changing = dispatch(updateConfirmationStatus(day, 1, Status.Confirmed));
  while (!service.routes().some((route) => route.startsWith('POST'))) await asleep();
  await asleep();

  late.resolve(listOf(Status.Unconfirmed));
  await Promise.all([asking, changing]);
  const { data } = await dispatch(trackerApi.endpoints.fetchNotificationTrackerItems.initiate(day));
  expect(data).toMatchObject({ items: [{ confirmationStatus: Status.Confirmed }] });
});

test.each([
  { name: 'only those who have still to answer are asked again', ticked: [1, 2], sent: [[2]] },
  { name: 'nobody is, once all have answered', ticked: [1], sent: [], end: 'refused' },
  { name: 'whom a colleague has just asked again isn’t asked twice', ticked: [2, 3], sent: [[2]] },
  { name: 'what was sent again already counts as sent', ticked: [1, 3], sent: [] },
])('$name', async ({ ticked, sent, end = 'done' }) => {
  const service = answerCalls({
    'GET /tracker/FetchNotificationTrackerItems': () =>
      json([
        { NotificationTrackerItemKey: 1, StaffMember: {}, ConfirmationStatus: Status.Confirmed },
        { NotificationTrackerItemKey: 2, StaffMember: {}, ConfirmationStatus: Status.Unconfirmed },
        { NotificationTrackerItemKey: 3, StaffMember: {}, ConfirmationStatus: Status.Outdated },
      ]),
    'POST /tracker/ResendNotifications': () => json(null),
  });
  const { dispatch } = configureStore().store;
  const outcome = await dispatch(
    resendNotifications({ companyKey: 'north', date: '2027-03-10' }, ticked),
  );
  expect(outcome.end).toBe(end);
  const bodies = service
    .callsTo('POST /tracker/ResendNotifications')
    .map(({ body }) => JSON.parse(body ?? '').NotificationTrackerItems);
  expect(
    bodies.map((items) =>
      items.map((one: Record<string, number>) => one.NotificationTrackerItemKey),
    ),
  ).toEqual(sent);
});

const asleep = () => new Promise((resolve) => setTimeout(resolve, 10));
