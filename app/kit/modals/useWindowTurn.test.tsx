import { act, renderHook } from '@testing-library/react';
import { useWindowTurn } from './useWindowTurn.ios';

type Open = 'sheet' | 'picker' | undefined;

test.each<[string, (sheet: ReturnType<typeof useWindowTurn>) => void]>([
  ['the sheet tells that it is gone', (sheet) => sheet.onDismiss()],
  ['it closed with its screen, and tells nobody', () => jest.advanceTimersByTime(1000)],
])('a picker that a sheet leads to waits until %s', (_, leave) => {
  jest.useFakeTimers();
  const { result, rerender } = renderHook(
    (open: Open) => ({
      picker: useWindowTurn(open === 'picker'),
      sheet: useWindowTurn(open === 'sheet'),
    }),
    { initialProps: undefined as Open },
  );
  const visible = () =>
    (['picker', 'sheet'] as const).filter((window) => result.current[window].visible);

  rerender('sheet');
  expect(visible()).toEqual(['sheet']);
  rerender('picker');
  expect(visible()).toEqual([]);
  act(() => leave(result.current.sheet));
  expect(visible()).toEqual(['picker']);
  rerender(undefined);
  expect(visible()).toEqual([]);
  act(() => jest.runAllTimers());
  jest.useRealTimers();
});
