import { renderHook } from '@testing-library/react';
import { type KeptPlace, useKeptPlace } from './useKeptPlace';

test('a list goes on with the same row, whatever comes in above it while it begins', () => {
  const place: KeptPlace<string> = {
    current: { marks: ['gone', 'b', 'c'], passed: 10, isAtStart: false, isAtEnd: false },
  };
  const { result, rerender } = renderHook(
    (rows: string[]) =>
      useKeptPlace<string, string>({ current: null }, place, {
        markOf: (row) => row,
        findIndex: (row) => rows.indexOf(row),
      }).start?.initialScrollIndex,
    { initialProps: ['a', 'b', 'c'] },
  );
  expect(result.current).toBe(1);
  rerender(['new', 'newer', 'a', 'b', 'c']);
  expect(result.current).toBe(3);
});
