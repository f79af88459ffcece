import { act, render } from '@testing-library/react';
import { DialogVisibility, HeardText } from 'app/kit';
import type { ComponentProps } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';
import { Provider } from 'react-redux';
import { MainScreen } from './MainScreen';
import { EVERYTHING, openMain } from './testMain';

test('an iPhone reads out what came up behind the PIN once the app can be seen, and once', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  const readOut = jest.fn();
  Object.assign(AccessibilityInfo, { announceForAccessibilityWithOptions: readOut });
  const { store } = await openMain(false, EVERYTHING);

  const shows = (visibility: ComponentProps<typeof DialogVisibility>['value'], text: string) => (
    <Provider store={store}>
      <DialogVisibility value={visibility}>
        <MainScreen>
          <HeardText kind="problem">{text}</HeardText>
        </MainScreen>
      </DialogVisibility>
    </Provider>
  );
  const laterTurn = () => act(() => new Promise((resolve) => setTimeout(resolve, 5)));

  const view = render(shows('shown', 'Not sent: Room 4'));
  await laterTurn();
  const timesRead = [readOut.mock.calls.length];
  for (const [visibility, text] of [
    ['closed', 'Not sent: Ann Lee'],
    ['shown', 'Not sent: Ann Lee'],
    ['concealed', 'Not sent: Ann Lee'],
    ['shown', 'Not sent: Ann Lee'],
  ] as const) {
    view.rerender(shows(visibility, text));
    await laterTurn();
    timesRead.push(readOut.mock.calls.length);
  }
  expect(timesRead).toEqual([1, 1, 2, 2, 2]);
});
