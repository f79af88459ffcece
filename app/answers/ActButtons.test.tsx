import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { RouteKey } from 'app/foundation/navEvents';
import { ModalContainer } from 'app/kit';
import { configureStore } from 'app/root/store';
import { send as tellScreen } from 'app/session/navigation';
import { followed } from 'app/session/place';
import { Provider } from 'react-redux';
import { ActButtons, type RecordAct } from './ActButtons';

test('a question about a record closes once a notification leads to another one', async () => {
  const { store } = configureStore();
  const send = jest.fn();
  const reject: RecordAct = {
    title: 'Reject',
    question: ['Really reject it?', "This can't be undone."],
    send,
    failure: 'Not Rejected',
  };
  render(
    <Provider store={store}>
      <ModalContainer isGlobal>
        <RouteKey.Provider value="request">
          <ActButtons acts={[reject]} of="Vacation on June 10" />
        </RouteKey.Provider>
      </ModalContainer>
    </Provider>,
  );
  const button = await screen.findByText('Reject');
  await waitFor(() => {
    fireEvent.click(button);
    expect(screen.getByText(/^This can't be undone\.\s+Vacation on June 10$/)).toBeTruthy();
  });
  act(() => tellScreen('request', 'onNavigationDidLeaveFocus'));
  await waitFor(() => expect(screen.queryByText('Really reject it?')).toBeNull());
  expect(send).not.toHaveBeenCalled();
});

test('an approval is told while its page closes, and by its name on the next one', async () => {
  const { store } = configureStore();
  const approve: RecordAct = {
    title: 'Approve Request',
    send: async () => ({ end: 'done' }),
    failure: 'Request Not Approved',
  };
  render(
    <Provider store={store}>
      <ModalContainer isGlobal>
        <RouteKey.Provider value="Launch">
          <ActButtons acts={[approve]} of="Vacation on June 10" />
        </RouteKey.Provider>
      </ModalContainer>
    </Provider>,
  );
  fireEvent.click(await screen.findByText('Approve Request'));
  const message = await screen.findByRole('alert');
  expect(message.textContent).toContain('Request Approved');
  expect(message.textContent).not.toContain('Vacation');
  const { nav } = store.getState();
  act(() => void store.dispatch(followed({ ...nav, routes: [{ key: 'next', name: 'Page' }] })));
  expect(message.textContent).toContain('Vacation on June 10');
});
