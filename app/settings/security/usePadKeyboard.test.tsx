import { act, render, screen } from '@testing-library/react';
import { RouteKey } from 'app/foundation/navEvents';
import { DozaraTextInput } from 'app/kit';
import { configureStore } from 'app/root/store';
import { navigationSelectors } from 'app/session/place';
import { Provider } from 'react-redux';
import { usePadKeyboard } from './usePadKeyboard';

function Pad({ isWanted }: { isWanted: boolean }) {
  const { field } = usePadKeyboard(isWanted);
  return <DozaraTextInput {...field} accessibilityLabel="PIN" />;
}

test.each([
  { what: 'keeps the digits while the pad is there', isWanted: true },
  { what: 'gives them to whatever covers the pad right after', isWanted: false },
])('a tap beside the field $what', async ({ isWanted }) => {
  const { store } = configureStore();
  const inView = navigationSelectors.getCurrentNavRoute(store.getState())?.key as string;
  const draw = (isWantedNow: boolean) => (
    <Provider store={store}>
      <RouteKey value={inView}>
        <Pad isWanted={isWantedNow} />
      </RouteKey>
    </Provider>
  );
  const { rerender } = render(draw(true));
  const field = screen.getByLabelText('PIN');
  expect(document.activeElement === field).toBe(true);

  act(() => field.blur());
  rerender(draw(isWanted));
  await act(() => new Promise((resolve) => setTimeout(resolve, 20)));
  expect(document.activeElement === field).toBe(isWanted);
});
