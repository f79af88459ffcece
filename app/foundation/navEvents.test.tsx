import { render } from '@testing-library/react';
import { useEffect, useLayoutEffect } from 'react';
import { RouteKey, send, useNavEvents } from './navEvents';

test('a screen that is focused while it is drawn hears of it once its queries have begun', async () => {
  jest.useFakeTimers();
  const steps: string[] = [];

  function Screen() {
    useNavEvents({
      onNavigationDidFocus: () => void steps.push('focus'),
      onNavigationDidLeaveFocus: () => void steps.push('leave'),
    });
    useLayoutEffect(function focusThenLeave() {
      send('Home', 'onNavigationDidFocus', 0);
      jest.runAllTimers();
      send('Home', 'onNavigationDidLeaveFocus');
    }, []);
    useEffect(() => void steps.push('query'), []);
    return null;
  }
  render(
    <RouteKey value="Home">
      <Screen />
    </RouteKey>,
  );
  jest.runAllTimers();
  expect(steps).toEqual(['query', 'focus', 'leave']);
  jest.useRealTimers();
});
