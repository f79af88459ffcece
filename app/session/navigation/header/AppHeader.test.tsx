import { render } from '@testing-library/react';
import { AccessibleTitle, HeaderMenuText } from 'app/kit';
import { configureStore } from 'app/root/store';
import { selectMyCompany } from 'app/session/companies';
import { Provider } from 'react-redux';
import { AppHeader } from './AppHeader';

const home = { headerTitle: () => <AccessibleTitle testProperty="Header:Home" title="Home" /> };
const clock = { headerTitle: () => <HeaderMenuText title="Time Clock" /> };
const [north, south] = ['North', 'South'].map((name) => ({ CompanyKey: name, Name: name }));

test.each([
  ['several companies reads which one a press is for', [north, south], home, 'HomeNorth'],
  ['several companies reads it on wide pages, too', [north, south], clock, 'Time ClockNorth'],
  ['one company reads just the title', [north], home, 'Home'],
])('whoever works in %s', (_, companies, options, words) => {
  const { store } = configureStore();
  store.dispatch({ type: 'POPULATE_COMPANIES', payload: companies });
  store.dispatch(selectMyCompany({ CompanyKey: 'North' }));
  const { container } = render(
    <Provider store={store}>
      <AppHeader options={options} route={{ key: 'page' }} />
    </Provider>,
  );
  expect(container.textContent).toBe(words);
});
