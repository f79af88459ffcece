import { act, render, screen } from '@testing-library/react';
import type { LayoutChangeEvent } from 'react-native';
import { Column, ColumnHelper } from './Column';

const isLaidOut = (helper: ColumnHelper, width: number) =>
  act(() => helper.onColumnLayout({ nativeEvent: { layout: { width } } } as LayoutChangeEvent));

const widthOf = (testID: string) => screen.getByTestId(testID).style.minWidth;

test('all cells are as wide as the widest so far, also those that come later', () => {
  const dates = new ColumnHelper({ initialWidth: 75 });
  const { rerender } = render(<Column columnHelper={dates} testID="first" />);
  expect(widthOf('first')).toBe('75px');

  isLaidOut(dates, 90);
  isLaidOut(dates, 80);
  rerender(
    <>
      <Column columnHelper={dates} testID="first" />
      <Column columnHelper={dates} testID="second" />
    </>,
  );
  expect([widthOf('first'), widthOf('second')]).toEqual(['90px', '90px']);

  isLaidOut(dates, 120);
  expect([widthOf('first'), widthOf('second')]).toEqual(['120px', '120px']);
});
