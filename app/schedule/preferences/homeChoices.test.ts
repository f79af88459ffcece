import { LocalStorageSections, storeDataInLocalStorage } from 'app/foundation/localStorage';
import { configureStore } from 'app/root/store';
import { selectMyCompany } from 'app/session/companies';
import { getHomeSchedule, ScheduleViewTypes, type ViewData } from '../state';
import {
  loadHomeChoices,
  resetHomeChoices,
  setHomeScheduleView,
  setSelectedHomeScheduleViewType,
} from './homeChoices';

const { ByStaff, ByTask } = ScheduleViewTypes;
const icu: ViewData = { name: 'ICU', linkKey: 'icu', supportedViewTypes: [ByStaff, ByTask] };

/** As after a start of the app. */
async function openPhone() {
  const { store } = configureStore();
  await store.dispatch(loadHomeChoices());
  const enter = (CompanyKey: string) => store.dispatch(selectMyCompany({ CompanyKey }));
  enter('north');
  const shown = () => {
    const { view, viewType } = getHomeSchedule(store.getState()) ?? {};
    return [view?.name, viewType];
  };
  return { dispatch: store.dispatch, enter, shown };
}

beforeEach(() => localStorage.clear());

test('a company keeps its view over a start, and over a reset in another company', async () => {
  const before = await openPhone();
  before.dispatch(setHomeScheduleView(icu));
  before.dispatch(setSelectedHomeScheduleViewType(ByStaff));
  expect(before.shown()).toEqual(['ICU', ByStaff]);

  const { dispatch, enter, shown } = await openPhone();
  expect(shown()).toEqual(['ICU', ByStaff]);
  enter('south');
  expect(shown()[0]).toBe('My Schedule');
  await dispatch(resetHomeChoices());
  enter('north');
  expect(shown()[0]).toBe('ICU');
});

test.each(['{"north', '[]', '{"north":"ICU"}'])(
  'the damaged choice %s makes room',
  async (text) => {
    await storeDataInLocalStorage(LocalStorageSections.SelectedScheduleView, text);
    const { dispatch, shown } = await openPhone();
    expect(shown()[0]).toBe('My Schedule');
    dispatch(setHomeScheduleView(icu));
    expect((await openPhone()).shown()[0]).toBe('ICU');
  },
);
