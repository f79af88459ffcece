import { DozaraToast } from 'app/kit';
import { configureStore } from 'app/root/store';
import { selectMyCompany } from 'app/session/companies';
import { beginAct } from 'app/session/server';
import { showClockSuccess } from './clockToasts';

const NORTH = { CompanyKey: 'north', Name: 'North' };
const SOUTH = { CompanyKey: 'south', Name: 'South' };
const NEWS = 'Transfer Successful';

test.each([
  { who: 'has one hospital', companies: [NORTH], opened: NORTH, told: [NEWS, undefined] },
  { who: 'has two', companies: [NORTH, SOUTH], opened: NORTH, told: [NEWS, 'North'] },
  {
    who: 'has gone on to another',
    companies: [NORTH, SOUTH],
    opened: SOUTH,
    told: [`North: ${NEWS}`, undefined],
  },
])('whoever $who hears where they are clocked in', ({ companies, opened, told }) => {
  const show = jest.spyOn(DozaraToast, 'show').mockReturnValue('');
  const { dispatch } = configureStore().store;
  dispatch({ type: 'POPULATE_COMPANIES', payload: companies });
  dispatch(selectMyCompany(NORTH));
  const act = beginAct();
  dispatch(selectMyCompany(opened));
  showClockSuccess(NEWS, act);
  const { title, description } = show.mock.lastCall?.[0] ?? {};
  expect([title, description]).toEqual(told);
});
