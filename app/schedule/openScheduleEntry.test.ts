import { EntryType } from 'app/foundation/sharedTypes';
import { configureStore } from 'app/root/store';
import { selectMyCompany } from 'app/session/companies';
import { getNavParameters, navigationSelectors } from 'app/session/place';
import type { ScheduleListItem } from './data/listItem';
import { openScheduleEntry } from './openScheduleEntry';

const NORTH = { CompanyKey: 'north' };
const task = { TaskKey: 'day' } as ScheduleListItem['Task'];
const ada = { StaffMemberKey: 'ada' } as ScheduleListItem['StaffMember'];
const nobody = { StaffMemberKey: '00000000-0000-0000-0000-000000000000' } as typeof ada;
const entryOf = (fields: Partial<ScheduleListItem>): ScheduleListItem => ({
  CompanyKey: 'north',
  Date: '2025-03-05T00:00:00',
  Task: task,
  ...fields,
});

const shift = { ScheduleKey: 'shift-1', StaffMember: ada };

test.each<[string, Partial<ScheduleListItem>, string, object]>([
  [
    'a shift',
    shift,
    'HomeScheduleEntryDetails',
    { scheduleEntryKey: 'shift-1', staffMemberKey: 'ada', taskKey: 'day', fromRoute: 'Home' },
  ],
  [
    'a shift that the market lists on another day',
    { ...shift, OriginalDate: '2025-03-04T00:00:00' },
    'HomeScheduleEntryDetails',
    { date: '2025-03-05T00:00:00', originalDate: '2025-03-04T00:00:00' },
  ],
  [
    'a shift on offer',
    { ...shift, ScheduleEntryType: EntryType.SwapMarketItem, SwapMarketItemKey: 'item-1' },
    'ScheduleSwapMarketDetails',
    { swapMarketItemKey: 'item-1' },
  ],
  [
    'a request, which carries its key as a shift does',
    { ...shift, ScheduleEntryType: EntryType.Request, RequestKey: 'request-1' },
    'ScheduleRequestDetails',
    { requestKey: 'request-1', companyKey: 'north', showActions: 'NONE' },
  ],
  ['a shift that nobody has', { ...shift, StaffMember: nobody }, 'Launch', {}],
  ['a task without staff', { ScheduleKey: 'shift-1' }, 'Launch', {}],
  ['a case', { DailyCaseKey: 'case-1' }, 'HomeDailyCaseDetails', { dailyCaseKey: 'case-1' }],
  [
    'a case of a linked company',
    { DailyCaseKey: 'case-1', CompanyKey: 'west', QuickLinkKey: 'link-1' },
    'HomeDailyCaseDetails',
    { dailyCaseKey: 'case-1', companyKey: 'west', linkKey: 'link-1' },
  ],
  [
    'a case of one’s own company, also when a link shows it',
    { DailyCaseKey: 'case-1', QuickLinkKey: 'link-1' },
    'HomeDailyCaseDetails',
    { dailyCaseKey: 'case-1', companyKey: 'north', linkKey: undefined },
  ],
  [
    'an encounter, with the others of its day',
    { EncounterKey: 'encounter-1', StartDateTimeLocal: '2025-03-05T08:00:00' },
    'HomeEncounterDetails',
    {
      encounterKey: 'encounter-1',
      relatedEncountersFetchParams: [
        { EncounterKey: 'encounter-1' },
        { RoomAssignmentKey: 'room' },
      ],
    },
  ],
  ['anything else', {}, 'Launch', {}],
])('%s opens its own page', async (_, fields, page, params) => {
  const { store } = configureStore();
  store.dispatch({ type: 'POPULATE_COMPANIES', payload: [NORTH] });
  store.dispatch(selectMyCompany(NORTH));
  const entry = entryOf(fields);
  await store.dispatch(
    openScheduleEntry('Home', entry, [entryOf({ RoomAssignmentKey: 'room' }), entry]),
  );

  const route = navigationSelectors.getCurrentNavRoute(store.getState());
  expect(route?.name).toBe(page);
  expect(getNavParameters(route)).toMatchObject(params);
});

test('among schedules an entry opens there, with its link and whoever has the task above it', async () => {
  const { store } = configureStore();
  const chief = { StaffMemberKey: 'chief' } as typeof ada;
  const onCall = { TaskKey: 'on call' } as typeof task;
  const entry = entryOf({ ...shift, ParentTaskKey: 'on call' });
  const entries = [
    entryOf({ Task: onCall, StaffMember: ada, Date: '2025-03-04T00:00:00' }),
    entryOf({ Task: onCall, StaffMember: chief }),
    entry,
  ];
  const link = { linkKey: 'link-1', timeZoneId: 'Europe/London', isOrganizationQuickLink: true };
  await store.dispatch(openScheduleEntry('Schedule', entry, entries, link));

  const route = navigationSelectors.getCurrentNavRoute(store.getState());
  expect(route?.name).toBe('ScheduleScheduleEntryDetails');
  expect(getNavParameters(route)).toMatchObject({
    ...link,
    fromRoute: 'Schedule',
    companyKey: 'north',
    parentTaskKey: 'on call',
    parentStaffMemberKey: 'chief',
  });
});
