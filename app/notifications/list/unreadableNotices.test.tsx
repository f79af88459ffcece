import { screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { forgetPhone, openMainScreen } from 'app/session/testPhone';
import { json } from 'app/session/testSupport';

afterEach(forgetPhone);

const FLU_SHOTS = {
  notificationCenterItemKey: 1,
  notificationCenterItemType: 50,
  title: 'Flu shots',
  dateCreatedUtc: '2027-03-10T15:30:00Z',
};

test.each([
  ['alone', [null]],
  ['among others', [null, FLU_SHOTS]],
])(
  'a notification that can’t be read is told of, %s, and not looked for on further pages',
  async (_, items) => {
    const { network } = await openMainScreen({
      answers: { 'GET /notification/list': () => json({ items, count: items.length }) },
    });
    await userEvent.click(screen.getByRole('tab', { name: 'Messages' }));
    await screen.findByText("1 notification can't be shown.");
    expect(screen.queryAllByText('Flu shots')).toHaveLength(items.length - 1);
    expect(screen.queryByText('You have no notifications')).toBeNull();
    expect(network.callsTo('GET /notification/list')).toHaveLength(1);
  },
);
