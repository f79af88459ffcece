import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { configureStore } from 'app/root/store';
import { Provider } from 'react-redux';
import {
  applyFilters,
  FilterPages,
  isFilterApplied,
  isShowingBlockedSwapOptions,
  setSelectedFilters,
  setShowBlockedSwapOptions,
} from '../state';
import { FilterBanner } from './FilterBanner';

test.each([
  ['who may take an assignment', FilterPages.SwapStaff, false],
  ['one’s own assignments, among which nobody is blocked', FilterPages.SwapFilter, true],
])('closed above %s', async (_, page, areBlockedShown) => {
  const { store } = configureStore();
  store.dispatch(setShowBlockedSwapOptions(true));
  store.dispatch(setSelectedFilters(page, { taskFilters: [{ key: 'day', label: 'Day' }] }));
  store.dispatch(applyFilters(page));
  render(<FilterBanner page={page} />, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });

  await userEvent.click(screen.getByRole('button', { name: 'Close' }));
  expect(screen.queryByText('Filtering Enabled')).toBeNull();
  expect(isFilterApplied(store.getState(), page)).toBe(false);
  expect(isShowingBlockedSwapOptions(store.getState())).toBe(areBlockedShown);
});
