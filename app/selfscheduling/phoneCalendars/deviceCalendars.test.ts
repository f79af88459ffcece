import { encryptedStorage } from 'app/foundation/encryptedStorage';
import { LocalStorageSections } from 'app/foundation/localStorage';
import { selectMyCompany } from 'app/session/companies';
import { selfSchedulingSelectors } from '../state';
import { MARCH, openMarch } from '../testPeriod';
import { markCalendars, toSections } from './calendarSections';
import { CHECK_BOX_COLORS, CheckBoxColors } from './checkBoxColors';
import {
  changeCalendars,
  checkForCalendarPermission,
  connectCalendars,
  disconnectCalendars,
  fetchAllEvents,
} from './deviceCalendars';

const { CalendarAccessEnabled, PersonalCalendar } = LocalStorageSections;
const calendar = (id: string, source = 'Home') => ({ id, title: id.toUpperCase(), source });

const phoneHas = (answer: object) => {
  globalThis.dozaraTwins = { answers: { phoneCalendars: { permission: 'granted', ...answer } } };
};

async function openAs(StaffMemberKey: string) {
  const store = await openMarch();
  store.dispatch({ type: 'FETCH_LINKED_STAFF_MEMBER_FULFILLED', payload: { StaffMemberKey } });
  const calendars = () => selfSchedulingSelectors.getPersonalCalendars(store.getState());
  const marks = () =>
    calendars()?.flatMap(({ data }) =>
      data.map(
        ({ id, color, isChecked }) =>
          `${id} ${CHECK_BOX_COLORS.indexOf(color as CheckBoxColors)} ${isChecked}`,
      ),
    );
  return { ...store, calendars, marks };
}
const kept = async (name: string) => JSON.parse((await encryptedStorage.getItem(name)) ?? 'null');

beforeEach(async () => {
  await encryptedStorage.removeItem(CalendarAccessEnabled);
  await encryptedStorage.removeItem(PersonalCalendar);
});
afterEach(() => {
  globalThis.dozaraTwins = undefined;
});

test('a calendar keeps its tick and colour when others come and go', async () => {
  phoneHas({ calendars: [calendar('work'), calendar('birthdays'), calendar('team', 'Club')] });
  const first = await openAs('own');
  await first.dispatch(connectCalendars());
  expect(first.marks()).toEqual(['birthdays 0 undefined', 'work 1 undefined', 'team 2 undefined']);
  const ticked = markCalendars(
    first.calendars() ?? [],
    { isChecked: true, color: CheckBoxColors.Pink },
    'work',
  );
  await first.dispatch(changeCalendars(ticked));

  phoneHas({ calendars: [calendar('art'), calendar('work'), calendar('team', 'Club')] });
  const later = await openAs('own');
  await later.dispatch(checkForCalendarPermission());
  expect(later.marks()).toEqual(['art 0 false', 'work 4 true', 'team 2 false']);
});

test('each staff member of a phone has their own calendars', async () => {
  phoneHas({ calendars: [calendar('work')] });
  const ann = await openAs('ann');
  await ann.dispatch(connectCalendars());
  await ann.dispatch(changeCalendars(markCalendars(ann.calendars() ?? [], { isChecked: true })));

  const bob = await openAs('bob');
  await bob.dispatch(checkForCalendarPermission());
  expect(bob.calendars()).toBeUndefined();
  await bob.dispatch(connectCalendars());
  expect(bob.marks()).toEqual(['work 0 undefined']);
  await bob.dispatch(disconnectCalendars());
  expect(bob.calendars()).toBeUndefined();

  expect(await kept(CalendarAccessEnabled)).toEqual({ ann: true, bob: false });
  expect(Object.keys(await kept(PersonalCalendar))).toEqual(['ann']);
  await ann.dispatch(checkForCalendarPermission());
  expect(ann.marks()).toEqual(['work 0 true']);
});

test.each([
  ['true'],
  ['{"own":'],
  ['null'],
  ['[]'],
  ['"own"'],
  ['{"own":[null,{"data":[null,{"id":"work","color":"red"}]}]}'],
])('where %s is kept, calendars can be connected and ticked', async (damaged) => {
  phoneHas({ calendars: [calendar('work')] });
  await encryptedStorage.setItem(CalendarAccessEnabled, damaged);
  await encryptedStorage.setItem(PersonalCalendar, damaged);
  const store = await openAs('own');
  await store.dispatch(checkForCalendarPermission());
  expect(store.calendars()).toBeUndefined();

  await store.dispatch(connectCalendars());
  expect(store.marks()).toHaveLength(1);
  await store.dispatch(
    changeCalendars(markCalendars(store.calendars() ?? [], { isChecked: true })),
  );
  expect(await kept(CalendarAccessEnabled)).toEqual({ own: true });
  expect((await kept(PersonalCalendar)).own[0].data[0].isChecked).toBe(true);
});

test.each([
  ['are disconnected', disconnectCalendars()],
  ['belong to a company that is left', selectMyCompany({ CompanyKey: 'south' })],
])('calendars that %s while they load are not shown', async (_name, leave) => {
  phoneHas({ calendars: [calendar('work')] });
  const store = await openAs('own');
  await store.dispatch(connectCalendars());
  phoneHas({ calendars: [calendar('work')], delayMs: 50 });
  const loading = store.dispatch(checkForCalendarPermission());
  await new Promise((resolve) => setTimeout(resolve, 20));
  await store.dispatch(leave as ReturnType<typeof disconnectCalendars>);
  await loading;
  expect(store.calendars()).toBeUndefined();
});

test('the eleventh calendar has the first colour again', () => {
  const many = Array.from({ length: 12 }, (_, index) => calendar(`${index}`.padStart(2, '0')));
  const colors = toSections(many).flatMap(({ data }) => data.map(({ color }) => color));
  expect(colors.slice(10)).toEqual([CheckBoxColors.Green, CheckBoxColors.DarkBlue]);
});

test('without one of the accounts there are no events', async () => {
  const event = { id: 'run', title: 'Run', startDate: '2026-03-31T20:00:00Z', calendarId: 'work' };
  const sections = toSections([calendar('work'), calendar('team', 'Club')]);
  phoneHas({ events: [event] });
  expect(await fetchAllEvents(sections, MARCH)).toMatchObject([{ Id: 'run', CalendarId: 'work' }]);
  phoneHas({ events: [event], isBroken: true });
  expect(await fetchAllEvents(sections, MARCH)).toBeUndefined();
});
