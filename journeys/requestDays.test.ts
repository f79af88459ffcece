/*
 * Picks single days for an education request in the calendar, while the service blocks days,
 * answers late or fails. Both tests start in `openCalendar`, which leads Owen to the open calendar
 * in March 2026. From there they turn the months and read the state of a day from its accessible
 * name: loading, blocked or not loaded. `service.hold` and `service.release` decide in which order
 * the months arrive.
 */
import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { OWEN } from './support/names.ts';
import { button } from './support/visible.ts';

const DAYS = { path: 'request/schedule' };

// Another service may keep to itself what speaks against a day until somebody asks for it.
test.use({ now: '2026-03-28T05:00:00-04:00', voice: 'plainly' });

/** Only the month on screen: those beside it wait for a swipe. */
const day = ({ page }: App, name: string) =>
  page.getByRole('gridcell', { name: new RegExp(`${name}, `) });
const chosen = ({ page }: App) => page.getByRole('gridcell', { selected: true });

/** Owen asks for days of education, which are picked one by one. */
async function openCalendar(app: App) {
  await app.open();
  await app.signIn(OWEN);
  await app.page.getByTestId('Tab:Requests').click();
  await button(app, 'Create Request').click();
  await app.page.getByTestId('GuidedRequest:Task').click();
  await app.page.getByTestId('Select:tasks:EDU').click();
  await app.text('Dates').click();
  await button(app, 'OK').click();
}

test('the calendar says which days can be had, and the request gets them, also after a failure', async ({
  app,
  service,
}) => {
  await openCalendar(app);
  await expect(button(app, 'Done')).toBeDisabled();
  await button(app, 'Next month').click();
  await expect(day(app, 'April 14')).toHaveAccessibleName(/blocked/);

  // Tapping a blocked day tells the reason and chooses nothing, so the count stays at 0.
  await day(app, 'April 10').click();
  await expect(app.text('Staffing minimum reached').last()).toBeVisible();
  await expect(app.text('Number of Days: 0')).toBeVisible();
  // The later day is tapped first, so the choice can't depend on going forward in time.
  await day(app, 'April 13').click();
  await day(app, 'April 12').click();
  await expect(app.text('Number of Days: 2')).toBeVisible();
  await app.takePicture('chosen');

  // Only the first `Done` fails. The second must find the chosen days still there, as they aren't
  // tapped again.
  service.answer({ path: 'request/fetchTask' }, 500);
  app.expectError(/fetchTask/);
  await button(app, 'Done').click();
  await expect(app.text('Days Not Saved')).toBeVisible();
  await button(app, 'Done').click();
  await expect(app.text('4/13/2026')).toBeVisible();
  await expect(app.text('Waitlist on:')).toBeVisible();
});

test('months keep their own colours, however fast one turns and however late they come', async ({
  app,
  service,
}) => {
  await openCalendar(app);
  // March has to be loaded before the hold, or its call could be the one that is held instead of
  // April's.
  await expect(day(app, 'March 28')).not.toHaveAccessibleName(/loading/);
  service.hold(DAYS);
  await button(app, 'Next month').click();
  await expect(day(app, 'April 14')).toHaveAccessibleName(/loading/);
  // A day whose state isn't known yet can't be chosen. The check for no selected days, after April
  // has arrived, proves it.
  await day(app, 'April 14').click();
  await button(app, 'Next month').click();
  // Only April's call is held, so May overtakes it. April's late answer must then colour April and
  // not the month on screen.
  await expect(day(app, 'May 14')).toHaveAccessibleName(/blocked/);
  service.release();
  await button(app, 'Previous month').click();
  await expect(day(app, 'April 14')).toHaveAccessibleName(/blocked: Staffing minimum reached/);
  await expect(chosen(app)).toHaveCount(0);

  service.answer(DAYS, 500, undefined, 'always');
  app.expectError(/schedule/);
  await button(app, 'Previous month').click();
  await button(app, 'Previous month').click();
  // Two taps lead from April past March to February. Waiting for February's own failed call keeps
  // March's failure from being mistaken for it.
  const asked = () => service.calls(DAYS).at(-1);
  const february = { query: { DateStart: '2026-02-01' }, status: 500 };
  await expect.poll(asked).toMatchObject(february);
  await expect(day(app, 'February 12')).toHaveAccessibleName(/not loaded/);
  service.answerNormally();
  await button(app, 'Retry').click();
  // February 12 lies before the test's today, March 28, so once loaded it is blocked as past.
  await expect(day(app, 'February 12')).toHaveAccessibleName(/blocked: This day has passed/);
});
