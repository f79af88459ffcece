import { DozaraDate } from 'app/foundation/dates';
import { configureStore } from 'app/root/store';
import { populateCompanies, selectMyCompany } from 'app/session/companies';
import { navigationApi } from 'app/session/navItems';
import { navigate, type RouteName, reset } from 'app/session/navigation';
import { makeToken } from 'app/session/testSupport';
import { type SelfSchedulingPeriod, selfSchedulingActions } from './state';

export const MARCH: SelfSchedulingPeriod = {
  key: 'march',
  scheduleViewKey: 'icu',
  scheduleViewAbbreviation: 'ICU',
  startDate: '2026-03-01T00:00:00',
  endDate: '2026-03-31T00:00:00',
  releaseDateTime: '2026-02-01T08:00:00',
  lockDateTime: '2026-02-20T17:00:00',
  isOpen: true,
};

let people = 0;

/** Somebody new who schedules themselves in March, on one of its pages, and looks at the 10th. */
export async function openMarch(routeName: RouteName = 'SelfSchedulingCalendar') {
  const { store } = configureStore();
  people += 1;
  const token = makeToken({ sub: `nurse ${people}`, minutesLeft: 60 });
  store.dispatch({
    type: 'SET_USER_IDENTIFIERS',
    payload: { idToken: token, accessToken: token },
  });
  const companies = ['north', 'south'].map(
    (CompanyKey) => ({ CompanyKey, TimeFormat: 'h:mm A' }) as never,
  );
  store.dispatch(populateCompanies(companies));
  store.dispatch(selectMyCompany({ CompanyKey: 'north' }));
  await store.dispatch(
    navigationApi.util.upsertQueryData(
      'navigationFetchNavigation',
      { companyKey: 'north' },
      { isScheduledUser: true, isViewEnabled: true, isSelfSchedulingEnabled: true },
    ),
  );
  store.dispatch(selfSchedulingActions.selectSelfSchedulingPeriod(MARCH));
  store.dispatch(selfSchedulingActions.setSelectAssignmentDay(new DozaraDate('2026-03-10')));
  await store.dispatch(reset('ScheduleHome', { key: null }));
  await store.dispatch(navigate(routeName));
  return store;
}
