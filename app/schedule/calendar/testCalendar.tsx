import { render } from '@testing-library/react';
import { type FeatureKey, WeekDisplayType } from 'app/foundation/sharedTypes';
import { configureStore } from 'app/root/store';
import { selectMyCompany } from 'app/session/companies';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';

/** The browser of the tests has no size of its own. */
export function openPhone() {
  const page = document.documentElement;
  Object.defineProperty(page, 'clientWidth', { value: 390, configurable: true });
  Object.defineProperty(page, 'clientHeight', { value: 960, configurable: true });
  window.dispatchEvent(new Event('resize'));
}

/** Draws a part of the schedule's screens in a company whose weeks begin on Monday. */
export function drawInCompany(content: ReactElement, switches: readonly FeatureKey[] = []) {
  const { store } = configureStore();
  const company = {
    CompanyKey: 'A',
    Name: 'North',
    DateFormat: 'M/D/YYYY',
    TimeFormat: 'h:mm a',
    WeekDisplayType: WeekDisplayType.MonSun,
  };
  store.dispatch({ type: 'POPULATE_COMPANIES', payload: [company] });
  store.dispatch(selectMyCompany(company));
  store.dispatch({
    type: 'FETCH_FEATURES_FULFILLED',
    payload: switches.map((key) => ({ FeatureKey: key, IsEnabled: true })),
    meta: { requestId: store.getState().auth.fetchFeaturesRequestId },
  });
  render(<Provider store={store}>{content}</Provider>);
  return store;
}
