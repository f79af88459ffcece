import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { tellHubEvent } from 'app/foundation/hubEvents';
import { forgetPhone, openMainScreen } from 'app/session/testPhone';
import { json } from 'app/session/testSupport';

afterEach(forgetPhone);

test('many changes at once make the list ask again once, as soon as it is in front', async () => {
  const notice = {
    notificationCenterItemKey: 1,
    notificationCenterItemType: 50,
    title: 'Flu shots',
  };
  const items: object[] = [];
  const { network } = await openMainScreen({
    answers: { 'GET /notification/list': () => json({ items, count: items.length }) },
  });
  await userEvent.click(screen.getByRole('tab', { name: 'Messages' }));
  await screen.findByText('You have no notifications');
  network.calls.length = 0;

  items.push({ ...notice, dateCreatedUtc: '2027-03-10T15:30:00Z' });
  const event = { hub: 'notificationCenterHub', event: 'NotificationCenterItemChanged' };
  act(() => [event, event, event].forEach(tellHubEvent));
  await waitFor(() => expect(screen.getByText('Flu shots')).toBeTruthy());
  expect(network.callsTo('GET /notification/list')).toHaveLength(1);

  for (let change = 0; change < 4; change += 1) {
    act(() => tellHubEvent(event));
    await act(() => new Promise((end) => setTimeout(end, 300)));
  }
  expect(network.callsTo('GET /notification/list').length).toBeLessThan(4);
  await act(() => new Promise((end) => setTimeout(end, 1000)));
  network.calls.length = 0;

  await userEvent.click(screen.getByRole('tab', { name: 'Tracker' }));
  items.push({ ...notice, notificationCenterItemKey: 2, title: 'Parking' });
  act(() => tellHubEvent(event));
  await act(() => new Promise((end) => setTimeout(end, 300)));
  expect(network.callsTo('GET /notification/list')).toHaveLength(0);
  await userEvent.click(screen.getByRole('tab', { name: 'Notifications' }));
  await screen.findByText('Parking');
});
