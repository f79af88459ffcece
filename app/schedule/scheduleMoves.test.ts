/*
 * Runs both navigation thunks against a store from configureStore, then reads the route and the
 * schedule state that they leave behind. The first table opens a case and compares which entries
 * of DAY travel along, and in what order. The second sets up features, company, email and a stored
 * view type before it opens a schedule, since the choice of the order reads them. The last test
 * makes the reading of the stored type fail.
 */
import { FeatureKey } from 'app/foundation/sharedTypes';
import { type AppStore, configureStore } from 'app/root/store';
import {
  type ScheduleListItem,
  ScheduleService,
  type ScheduleViewType,
  ScheduleViewTypes,
  type ViewData,
} from 'app/schedule';
import { fetchFeaturesAsync } from 'app/session/auth';
import { selectMyCompany } from 'app/session/companies';
import { navigationSelectors } from 'app/session/navigation';
import { answerCalls, json } from 'app/session/testSupport';
import { navigateToEncounterDetails, navigateToSchedule } from './scheduleMoves';

const inView = (store: AppStore) => navigationSelectors.getCurrentNavRoute(store.getState());

const entry = (fields: object) => fields as ScheduleListItem;
const at = (hour: string) => ({ Date: '2026-03-08', StartDateTimeLocal: `2026-03-08T${hour}:00` });
const by = (StaffMemberKey: string) => ({ StaffMember: { StaffMemberKey } });

/**
 * Not in the order of the day, so that the sorting shows. The 09:00 entry starts on the 8th, but
 * its own Date of the 9th replaces the one from at(), so it must drop out. 'shift' has neither an
 * encounter key nor a room key and drops out too, while 'room' has no start and still comes, at
 * the end.
 */
const DAY = [
  entry({ ...at('13:00'), ...by('ann'), EncounterKey: 'late', Surgeon: 'not passed on' }),
  entry({ Date: '2026-03-08', ...by('ann'), RoomAssignmentKey: 'room' }),
  entry({ ...at('07:30'), ...by('bea'), EncounterKey: 'early' }),
  entry({ ...at('09:00'), ...by('ann'), EncounterKey: 'other day', Date: '2026-03-09' }),
  entry({ ...at('10:00'), ...by('ann'), ScheduleKey: 'shift' }),
  entry({ ...at('11:00'), ...by('ann'), EncounterKey: 'noon' }),
];

test.each([
  ['of one staff member', 'ann', ['noon', 'late', 'room']],
  ['of everybody', undefined, ['early', 'noon', 'late', 'room']],
])('a case opens with the others of its day, %s', async (_who, staffMemberKey, expected) => {
  const { store } = configureStore();
  const params = { date: '2026-03-08', encounterStaffMemberKey: staffMemberKey };
  await store.dispatch(navigateToEncounterDetails('Home', { params }, DAY));

  const { name, params: opened } = inView(store) ?? {};
  const { relatedEncountersFetchParams: related, ...rest } = opened as {
    relatedEncountersFetchParams: { EncounterKey?: string; RoomAssignmentKey?: string }[];
  };
  expect(name).toBe('HomeEncounterDetails');
  expect(rest).toEqual(params);
  expect(related.map((one) => one.EncounterKey ?? one.RoomAssignmentKey)).toEqual(expected);
  // Surgeon stands on the 13:00 entry, which both cases expect, so this fails as soon as whole
  // entries are handed on.
  expect(JSON.stringify(related)).not.toContain('not passed on');
});

const { ByStaff, ByTask, RealTime } = ScheduleViewTypes;
const ANN = 'ann@example.org';
/**
 * Its own type, RealTime, is not among those it supports, so a stored RealTime is turned down and
 * the standard type answers.
 */
const view: ViewData = { key: 'v', viewType: RealTime, supportedViewTypes: [ByStaff, ByTask] };

interface Opening {
  name: string;
  opened?: ViewData;
  email?: string | null;
  last?: ScheduleViewType;
  isFirstStandard?: boolean;
  expected: ScheduleViewType;
}

test.each<Opening>([
  { name: 'as it was last', last: ByTask, expected: ByTask },
  { name: 'as the view says, when it no longer has the last', last: RealTime, expected: RealTime },
  { name: 'by the first that it has', last: 0, isFirstStandard: true, expected: ByStaff },
  { name: 'by task, when the view says nothing', opened: { key: 'v' }, expected: ByTask },
  { name: 'as the view says, for who is not known', email: null, expected: RealTime },
])('a schedule opens ordered $name', async (opening) => {
  // A `last` of 0 is falsy and counts as nothing stored. The standard then decides:
  // supportedViewTypes[0], here ByStaff, with the feature on, and the view's own type with it off.
  const { opened = view, email = ANN, last = 0, isFirstStandard = false, expected } = opening;
  const key = FeatureKey.NewMobileScheduleViewBySelector;
  answerCalls({
    'GET /features': () => json([{ FeatureKey: key, IsEnabled: isFirstStandard }]),
  });
  const { store } = configureStore();
  // Has to come after answerCalls, which supplies the answer with the feature in it.
  await store.dispatch(fetchFeaturesAsync());
  store.dispatch({ type: 'POPULATE_COMPANIES', payload: [{ CompanyKey: 'c' }] });
  store.dispatch(selectMyCompany({ CompanyKey: 'c' }));
  store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload: { email } });
  await ScheduleService.storeUsersLastUsedScheduleViewBy(ANN, 'c', 'v', last);

  await store.dispatch(navigateToSchedule(opened));

  expect(store.getState().schedules.context.scheduleViewType).toBe(expected);
  expect(inView(store)).toMatchObject({ name: 'ScheduleView', params: { viewData: opened } });
});

test('a schedule opens all the same while the phone’s storage fails', async () => {
  const { store } = configureStore();
  store.dispatch({ type: 'POPULATE_COMPANIES', payload: [{ CompanyKey: 'c' }] });
  store.dispatch(selectMyCompany({ CompanyKey: 'c' }));
  store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload: { email: ANN } });
  // The thunk takes this method from ScheduleService at each call, so it gets the spy, which
  // rejects once.
  jest
    .spyOn(ScheduleService, 'getUsersLastUsedScheduleViewBy')
    .mockRejectedValueOnce(new Error('Storage full'));

  await store.dispatch(navigateToSchedule(view));
  expect(inView(store)?.name).toBe('ScheduleView');
});
