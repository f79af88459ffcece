import { openNorth } from 'app/session/testCompany';
import { answerCalls, json, lookWithoutPauses } from 'app/session/testSupport';
import type { ChangeLogRequest } from '../state';
import type { ChangeLogWorkflowDetail } from './api';
import { decideTicket, wasHeard } from './decideTicket';
import { promotion, rejection } from './ticketDecisions';

const workflow = (Timestamp: string, current: number): ChangeLogWorkflowDetail => ({
  Name: 'Changes',
  Timestamp,
  WorkflowSteps: [0, 1, 2].map((step) => ({ Name: `${step}`, IsCurrentStep: step === current })),
});
const NOWHERE = -1;

test.each([
  ['a promotion, and nothing has happened', promotion, workflow('a', 1), false],
  ['a rejection, and nothing has happened', rejection, workflow('a', 1), false],
  ['a promotion, and the ticket is further', promotion, workflow('b', 2), true],
  // Any of them may be somebody else's doing.
  ['a promotion, and the ticket is done with', promotion, workflow('b', NOWHERE), undefined],
  ['a rejection, and the ticket is done with', rejection, workflow('b', NOWHERE), undefined],
  ['a rejection, and the ticket is further', rejection, workflow('b', 2), undefined],
])('what is known of %s', (_, decision, now, expected) => {
  expect(wasHeard(decision, workflow('a', 1), now)).toBe(expected);
});

test('a promotion whose answer was lost is no promotion in the next step', async () => {
  lookWithoutPauses();
  const PROMOTE = 'POST /request/promoteChangeLogTicketV2';
  let [now, answer] = [workflow('a', 0), new Response('', { status: 504 })];
  const { callsTo } = answerCalls({
    [PROMOTE]: () => answer,
    'GET /request/changeLogWorkflowDetail': () => json(now),
  });
  const store = openNorth();
  const ticket = { ChangeLogTicketKey: 'ticket' } as ChangeLogRequest;
  const promote = () =>
    store.dispatch(
      decideTicket(promotion, { ticket, workflow: now, note: '', routeKey: 'ticket' }),
    );
  expect(await promote()).toBe(false);
  [now, answer] = [workflow('b', 1), json({ HasError: false })];
  expect(await promote()).toBe(true);
  expect(callsTo(PROMOTE)).toHaveLength(2);
});
