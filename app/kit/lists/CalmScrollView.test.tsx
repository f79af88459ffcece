import { fireEvent, render, screen } from '@testing-library/react';
import { CalmScrollView } from './CalmScrollView.web';

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('who opens a row while the list still scrolls doesn’t send it back to its top', () => {
  const height = jest.spyOn(HTMLElement.prototype, 'offsetHeight', 'get').mockReturnValue(700);
  const offsets: number[] = [];
  render(
    <CalmScrollView
      onScroll={({ nativeEvent }) => offsets.push(nativeEvent.contentOffset.y)}
      testID="list"
    />,
  );
  const area = screen.getByTestId('list');
  area.scrollTop = 900;
  fireEvent.scroll(area);

  // As in a browser: what another page covers has no size, and no place.
  height.mockReturnValue(0);
  area.scrollTop = 0;
  jest.advanceTimersByTime(1000);
  expect(offsets).toEqual([900]);
});
