import { BundleEvent } from '../../../service/requests/bundles.ts';
import type { App } from '../../support/app.ts';
import { type Change, DAY } from '../../support/changes.ts';
import { NOAH, NORTHFIELD, OWEN, SAMUEL } from '../../support/names.ts';
import { button, buttonWith, seen } from '../../support/visible.ts';
import { changeNamed, type Duo, type Side } from './side.ts';

const rowIn = (list: string) => (app: App) => seen(app, new RegExp(`^Requests:${list}:${DAY}`));

async function openWaiting(app: App) {
  await seen(app, 'Tab:Requests').click();
  await rowIn('ActionNeeded')(app).click();
}

const countRequests =
  (wanted: number): Change['count'] =>
  ({ requests }) =>
    requests.filter(({ date, status }) => date === DAY && status === wanted).length;

const approve: Side = {
  ...changeNamed('a request that is approved'),
  who: SAMUEL,
  name: 'approving a request',
  count: countRequests(2),
  invitation: rowIn('ActionNeeded'),
  isOpen: (records) => countRequests(1)(records) > 0,
};

const undo: Side = {
  ...approve,
  who: OWEN,
  name: 'taking it back',
  path: 'request/undo',
  count: countRequests(-3),
  async open(app) {
    await seen(app, 'Tab:Requests').click();
    await seen(app, 'NavTab:RequestHistory').click();
    await rowIn('History')(app).click();
  },
  press: (app) => button(app, 'Undo Request').click(),
  done: 'Request Undone',
  refused: 'Request Not',
  invitation: (app) => rowIn('History')(app).and(buttonWith(app, /pending$/)),
};

const countEvents =
  (name: string, wanted: BundleEvent): Change['count'] =>
  ({ bundles }) =>
    bundles
      .flatMap(({ log }) => log)
      .filter(({ event, userName }) => event === wanted && userName.startsWith(name)).length;
const countHandedOn = countEvents('Samuel', BundleEvent.advanced);

const handOn: Side = {
  ...approve,
  name: 'handing a bundle on',
  path: 'request/advanceRequestInWorkflow',
  count: countHandedOn,
  async open(app) {
    await openWaiting(app);
    await button(app, 'Advance').click();
    await seen(app, 'Select:approvers:Alice Carver').first().click();
  },
  press: (app) => button(app, 'Confirm Advance').click(),
  done: 'Advanced',
  refused: 'Not Advanced',
  // Then it's Alice's to decide.
  isOpen: (records) => approve.isOpen?.(records) === true && !countHandedOn(records),
};

const reject: Side = {
  ...handOn,
  who: NOAH,
  name: 'rejecting it',
  path: 'request/reject',
  count: countEvents('Noah', BundleEvent.rejected),
  open: openWaiting,
  press: (app) => button(app, 'Reject').click(),
  done: 'Request Rejected',
  refused: 'Request Not Rejected',
};

const ticket = (app: App) => seen(app, /^Request:ChangeLog:2026-06-21/);

const publish = (who: string, name: string): Side => ({
  ...changeNamed('a request that is approved'),
  who,
  name: 'publishing a change to the schedule',
  path: 'request/promoteChangeLogTicketV2',
  count: ({ tickets }) =>
    tickets.flatMap(({ passed }) => passed).filter(({ userName }) => userName.startsWith(name))
      .length,
  async open(app) {
    await seen(app, 'Tab:Requests').click();
    await ticket(app).click();
  },
  async press(app) {
    await button(app, 'Publish').click();
    await app.text('Send').click();
  },
  done: 'Ticket Promoted',
  refused: 'Unable to promote ticket',
  record: 'June 21, 2026',
  invitation: ticket,
  isOpen: ({ tickets }) =>
    tickets.some(({ ticketKey, passed }) => ticketKey === '4712' && passed.length < 3),
});

export const REQUEST_DUOS: Duo[] = [
  {
    name: 'a request is approved and taken back',
    prepare: (service) =>
      void service.addRequest(NORTHFIELD, { date: DAY, task: 'EDU', email: OWEN }),
    sides: [approve, undo],
  },
  {
    name: 'a bundle is handed on and rejected',
    prepare(service) {
      for (const date of [DAY, '2026-06-12']) {
        service.addRequest(NORTHFIELD, { date, task: 'ICU D', email: OWEN, bundleKey: 'days' });
      }
    },
    sides: [handOn, reject],
  },
  {
    name: 'two publish the same change',
    sides: [publish(SAMUEL, 'Samuel'), publish(NOAH, 'Noah')],
  },
];
