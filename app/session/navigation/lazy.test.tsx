import { act, render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { DozaraText } from 'app/kit';
import { configureStore } from 'app/root/store';
import { setRoutes } from 'app/session/place';
import { Provider } from 'react-redux';
import { lazy, Navigation, stack } from './screens';

function Notes() {
  return <DozaraText>Bring the keys</DozaraText>;
}
Notes.navigationOptions = { title: 'Notes' };

test('a page that can’t be fetched can be asked for again, and then brings its header', async () => {
  const answers = [Promise.reject(new Error('offline')), Promise.resolve({ Notes })];
  const rootStack = stack({ Launch: lazy(() => answers.shift() ?? Promise.reject(), 'Notes') });
  setRoutes(rootStack.routes);
  await act(async () =>
    render(
      <Provider store={configureStore().store}>
        <Navigation navigator={rootStack} />
      </Provider>,
    ),
  );
  expect(screen.getByRole('alert').textContent).toMatch(/Check your connection/);
  expect(screen.getByTestId('Header:HamburgerMenu')).toBeTruthy();

  await userEvent.click(screen.getByRole('button', { name: 'Retry' }));
  expect(await screen.findByText('Bring the keys')).toBeTruthy();
  expect(screen.getByRole('heading', { name: 'Notes' })).toBeTruthy();
  expect(screen.queryByTestId('Header:HamburgerMenu')).toBeNull();
});
