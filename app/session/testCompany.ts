import { configureStore } from 'app/root/store';
import { selectMyCompany } from 'app/session/companies';

/** A store as it is once somebody has opened the first of their two companies, "north" and "south". */
export function openNorth(company: object = {}) {
  const { store } = configureStore();
  const north = { CompanyKey: 'north', Name: 'North', ...company };
  const south = { CompanyKey: 'south', Name: 'South' };
  store.dispatch({ type: 'POPULATE_COMPANIES', payload: [north, south] });
  store.dispatch(selectMyCompany(north));
  return store;
}
