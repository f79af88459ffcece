import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { NORTHFIELD, SAMUEL } from './support/names.ts';
import { button } from './support/visible.ts';

const PROMOTE = { path: 'request/promoteChangeLogTicketV2' };
const TOO_LATE = 'Ticket was changed by someone else';

const ticketOf = ({ page }: App, day: string) =>
  page.getByTestId(new RegExp(`^Request:ChangeLog:${day}`));

async function openTicket(app: App, day: string) {
  await app.open();
  await app.signIn(SAMUEL);
  await app.page.getByTestId('Tab:Requests').click();
  await ticketOf(app, day).click();
}

async function decide(app: App, title: string, note: string) {
  await button(app, title).click();
  if (note) await app.page.getByTestId('Alert:Prompt').fill(note);
  await app.text('Send').dblclick();
}

test('a change to the schedule is agreed to, with a note that survives a refusal', async ({
  app,
  service,
}) => {
  // An hour later than it would have been the day before.
  const passed = [{ userName: 'Clara Castillo', at: '2026-03-08T07:30:00' }];
  service.changeTicket(NORTHFIELD, '4711', { passed });
  await openTicket(app, '2026-06-19');
  await button(app, 'Charge Nurse, passed').click();
  await expect(app.text('Clara Castillo approved 3/8/2026 3:30 am')).toBeVisible();
  await expect(app.text('David Dalton')).toBeVisible();
  await app.takePicture('ticket');

  await decide(app, 'Approve', '');
  await expect(app.text('Promotion note is required')).toBeVisible();
  await app.text('OK').click();

  service.answer(PROMOTE, 200, { hasError: true, message: TOO_LATE });
  await decide(app, 'Approve', 'Covered until the relief comes');
  await expect(app.text(TOO_LATE)).toBeVisible();
  await app.text('OK').click();
  await decide(app, 'Approve', '');
  await expect(app.text('Action Needed')).toBeVisible();
  await expect(ticketOf(app, '2026-06-19')).toHaveCount(0);
  expect(service.calls(PROMOTE).map(({ body }) => body)).toEqual(
    Array(2).fill(expect.objectContaining({ approvalNote: 'Covered until the relief comes' })),
  );
});

test('what somebody else has decided meanwhile says so, and leaves the list', async ({
  app,
  service,
}) => {
  await openTicket(app, '2026-06-21');
  await expect(button(app, 'Publish')).toBeVisible();
  service.changeTicket(NORTHFIELD, '4712', { isRejected: true });
  await decide(app, 'Publish', '');
  await expect(app.text(TOO_LATE)).toBeVisible();
  await app.text('OK').click();
  await expect(app.text('This change no longer waits for your decision.')).toBeVisible();
  await expect(button(app, 'Publish')).toHaveCount(0);
  await app.page.getByTestId('Navigation:Back').filter({ visible: true }).click();
  await expect(app.text('Action Needed')).toBeVisible();
  await expect(ticketOf(app, '2026-06-21')).toHaveCount(0);
});
