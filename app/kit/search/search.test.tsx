import { fireEvent, render, screen } from '@testing-library/react';
import { SearchBar } from './SearchBar';
import { SearchHeader } from './SearchHeader';

const onChange = jest.fn();
const field = () => screen.getByRole('textbox', { name: 'Search' });
const type = (value: string) => fireEvent.change(field(), { target: { value } });
const button = (name: string) => screen.queryByRole('button', { name });

beforeEach(() => onChange.mockClear());

test.each([
  ['at once', undefined, true],
  ['when touched, on a page where reading comes first', 'ScheduleView', false],
])('the search bar is ready for typing %s', (_when, scheduleViewID, isFocused) => {
  render(<SearchBar onChangeSearchText={onChange} scheduleViewID={scheduleViewID} />);
  expect(document.activeElement === field()).toBe(isFocused);
  type('icu');
  expect(onChange.mock.calls).toEqual([['icu']]);
  expect(field()).toHaveProperty('value', '');
});

test('the search header counts for its text, and clearing is a change like typing', () => {
  render(
    <SearchHeader
      appliedTagsCount={3}
      getSearchCountText={(text) => `${text.length} letters`}
      onSearchTextChange={onChange}
    />,
  );
  expect(button('Clear')).toBeNull();
  type('icu');
  screen.getByText('3 letters');

  fireEvent.click(button('Clear') as Element);
  expect(onChange.mock.calls).toEqual([['icu'], ['']]);
  screen.getByText('0 letters');
  expect(button('Clear')).toBeNull();
  expect(document.activeElement).toBe(field());
});

test.each([
  ['nothing to filter by', false, 2, null],
  ['tags, none applied', true, 0, 'Filter by tags'],
  ['applied tags', true, 2, 'Filter by tags, filtered now'],
])('the search header with %s', (_what, hasTags, appliedTagsCount, name) => {
  const { container } = render(
    <SearchHeader
      appliedTagsCount={appliedTagsCount}
      appliedTagsLabel="Tasks"
      getSearchCountText={() => ''}
      hasTags={hasTags}
      onPressFilter={onChange}
      onSearchTextChange={() => {}}
    />,
  );
  expect(container.textContent?.includes('2 Filtered Tasks')).toBe(appliedTagsCount > 0);
  const filter = screen.queryByRole('button');
  expect(filter?.getAttribute('aria-label') ?? null).toBe(name);
  if (filter) fireEvent.click(filter);
  expect(onChange).toHaveBeenCalledTimes(filter ? 1 : 0);
});
