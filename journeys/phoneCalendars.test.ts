import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { NORTHFIELD, OWEN } from './support/names.ts';
import { day, MARCH, openMarch } from './support/selfScheduling.ts';
import { seen } from './support/visible.ts';
import { openMenu } from './support/ways.ts';

test.use({ now: '2026-02-10T09:00:00-05:00' });

const press = ({ page }: App, name: string) => page.getByRole('button', { name }).click();
const tick = ({ page }: App, name: string) =>
  page.getByRole('checkbox', { name }).filter({ visible: true });

const calendar = (title: string, source = 'owen@example.org') => ({ id: title, title, source });
const PHONE = {
  calendars: [calendar('Birthdays'), calendar('Work'), calendar('Family', 'iCloud')],
  events: [
    {
      id: 'concert',
      title: 'Concert',
      calendarId: 'Work',
      startDate: '2026-03-11T00:00:00.000Z',
      endDate: '2026-03-11T02:30:00.000Z',
    },
    {
      id: 'visit',
      title: 'Visit',
      calendarId: 'Family',
      startDate: '2026-03-12T00:00:00.000Z',
      endDate: '2026-03-14T00:00:00.000Z',
      allDay: true,
    },
  ],
};

test('appointments of the phone stand beside the shifts', async ({ app, service }) => {
  service.addPeriod(NORTHFIELD, MARCH);
  await app.open();
  await app.deviceAnswers('phoneCalendars', PHONE);
  await app.signIn(OWEN);
  await openMarch(app);
  await expect(app.text('Import your personal calendar to Dozara.')).toBeVisible();
  await app.takePicture('reminder');
  await app.text('Set up now in Calendar Settings.').click();

  await expect(app.text('No Connected Calendars')).toBeVisible();
  await app.takePicture('not connected');
  await press(app, 'Personal Calendar Account');
  await expect(app.text('No Connected Calendars')).toBeVisible();
  await press(app, 'Personal Calendar Account');
  await app.text('Device Calendars').click();
  await app.takePicture('accounts');
  await tick(app, 'Work').click();
  await press(app, 'Work, color');
  await app.takePicture('colors');
  await app.page.getByRole('radio', { name: 'Pink' }).click();
  await app.takePicture('edited');
  await seen(app, 'EditPersonalCalendarsPage:Back').click();
  await app.takePicture('connected');
  await seen(app, 'PersonalCalendarAccountsPage:Back').click();

  await expect(day(app, '10')).toContainText('Concert8p');
  await expect(day(app, '12')).not.toContainText('Visit');
  await app.takePicture('month');
  await day(app, '10').click();
  await expect(app.text('Concert')).toBeVisible();
  await app.takePicture('day');
  await seen(app, 'SelfSchedulingPage:Back').click();

  await seen(app, 'SelfSchedulingPage:PersonalCalendars').click();
  await app.takePicture('display');
  await tick(app, 'Family').click();
  await press(app, 'Apply');
  await expect(day(app, '13')).toContainText('Visit');
  await expect(day(app, '11')).not.toContainText('Visit');

  // Removed in the phone's own settings: the others keep their ticks and colours.
  await app.deviceAnswers('phoneCalendars', { ...PHONE, calendars: PHONE.calendars.slice(1) });
  await app.page.reload();
  await openMarch(app);
  await expect(day(app, '10')).toContainText('Concert');
  await seen(app, 'SelfSchedulingPage:PersonalCalendars').click();
  await expect(tick(app, 'Work')).toBeChecked();
  await expect(tick(app, 'Birthdays')).toHaveCount(0);
  await app.takePicture('after removal');
  await press(app, 'Apply');

  // Nothing of them leaves the phone.
  const calls = service.calls({}).map(({ query, body }) => JSON.stringify([query, body]));
  expect(calls.filter((call) => /Concert|owen@example/.test(call))).toEqual([]);
});

test('the menu leads to other calendar apps', async ({ app, service }) => {
  service.removePeriods(NORTHFIELD);
  await app.open();
  await app.signIn(OWEN);
  await openMenu(app);
  await app.text('Calendar Sync').click();

  const page = app.page.frameLocator('iframe');
  await expect(page.getByText('Signed in as Owen Pratt')).toBeVisible();
  await app.takePicture('sync');
  await page.getByRole('button', { name: 'Copy Address' }).click();
  const [copied] = await app.deviceCalls('clipboard');
  expect(copied).toMatchObject({ detail: expect.stringContaining('webcal://') });

  await page.getByText('How to add it to your calendar').click();
  await app.takePicture('sync help');
  await seen(app, 'Navigation:Back').click();
  await expect(page.getByText('Signed in as Owen Pratt')).toBeVisible();
  await expect(seen(app, 'Header:HamburgerMenu')).toBeVisible();
});

test('whoever schedules themselves has calendar settings in the menu', async ({ app, service }) => {
  service.addPeriod(NORTHFIELD, MARCH);
  await app.open();
  await app.signIn(OWEN);
  await app.text('Self Scheduling Period Open').waitFor();
  await openMenu(app);
  await app.text('Calendar Settings').click();
  await app.takePicture('settings');
  await press(app, 'Calendar Sync');
  const page = app.page.frameLocator('iframe');
  await expect(page.getByText('Signed in as Owen Pratt')).toBeVisible();
  // So soon after the tap that opened the page, another is taken for its second half.
  await app.page.clock.fastForward(500);
  await page.getByText('How to add it to your calendar').click();
  await seen(app, 'Navigation:Back').click();
  await seen(app, 'CalendarSync:Back').click();

  await press(app, 'Personal Calendar Accounts');
  await press(app, 'Personal Calendar Account');
  await press(app, 'Personal Calendar Account');
  await app.text('Device Calendars').click();
  await press(app, 'Disconnect Account');
  await expect(app.text('No Connected Calendars')).toBeVisible();
  await seen(app, 'PersonalCalendarAccountsPage:Back').click();
  await expect(app.text('Calendar Sync')).toBeVisible();
});
