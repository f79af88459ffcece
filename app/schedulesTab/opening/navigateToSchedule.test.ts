import { FeatureKey } from 'app/foundation/sharedTypes';
import { type AppStore, configureStore } from 'app/root/store';
import { ScheduleService } from 'app/schedule';
import { type ScheduleViewType, ScheduleViewTypes, type ViewData } from 'app/schedule/state';
import { selectMyCompany } from 'app/session/companies';
import { fetchFeaturesAsync } from 'app/session/context';
import { navigationSelectors } from 'app/session/place';
import { answerCalls, json } from 'app/session/testSupport';
import { navigateToSchedule } from './navigateToSchedule';

const inView = (store: AppStore) => navigationSelectors.getCurrentNavRoute(store.getState());

const { ByStaff, ByTask, RealTime } = ScheduleViewTypes;
const ANN = 'ann@example.org';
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
  const { opened = view, email = ANN, last = 0, isFirstStandard = false, expected } = opening;
  const key = FeatureKey.NewMobileScheduleViewBySelector;
  answerCalls({
    'GET /features': () => json([{ FeatureKey: key, IsEnabled: isFirstStandard }]),
  });
  const { store } = configureStore();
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
  jest
    .spyOn(ScheduleService, 'getUsersLastUsedScheduleViewBy')
    .mockRejectedValueOnce(new Error('Storage full'));

  await store.dispatch(navigateToSchedule(view));
  expect(inView(store)?.name).toBe('ScheduleView');
});
