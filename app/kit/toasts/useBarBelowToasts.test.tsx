import { act, renderHook } from '@testing-library/react';
import { RouteKey, send } from 'app/foundation/navEvents';
import type { LayoutChangeEvent } from 'react-native';
import { toastStore } from './toastStore';
import { useBarBelowToasts } from './useBarBelowToasts';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('messages stand above a bar only while its page is in front', () => {
  const { result, unmount } = renderHook(useBarBelowToasts, {
    wrapper: ({ children }) => <RouteKey.Provider value="chat">{children}</RouteKey.Provider>,
  });
  const draw = (height: number) => () =>
    result.current({
      nativeEvent: { layout: { height, width: 390, x: 0, y: 0 } },
    } as LayoutChangeEvent);
  const roomAfter = (event: () => void) => {
    act(event);
    act(() => void jest.runAllTimers());
    return toastStore.getBottomBarHeight();
  };
  expect([
    roomAfter(draw(56)),
    roomAfter(() => send('chat', 'onNavigationDidLeaveFocus')),
    roomAfter(draw(72)),
    roomAfter(() => send('chat', 'onNavigationDidFocus', 0)),
    roomAfter(unmount),
  ]).toEqual([56, 0, 0, 72, 0]);
});
