import '@shopify/flash-list/jestSetup';
import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { FilterType } from 'app/foundation/sharedTypes';
import { push } from 'app/session/navigation';
import { forgetPhone, openMainScreen, press, routeOf } from 'app/session/testPhone';
import { json } from 'app/session/testSupport';
import { FilterPages } from '../../state';
import { isListFiltered } from '../useListFilter';

const { SwapStaff, SwapMarketCondensedFilter, SwapMarketTwoWay } = FilterPages;

const RIGHTS = {
  isScheduledUser: true,
  isSwapMarketEnabled: true,
  isScheduleViewsEnabled: true,
  canToggleInvalidSwapOptions: true,
  swapMarketDisplayLabel: 'Open Shifts',
  swapMarketSwapTypes: [
    { swapMarketSwapType: 0, name: '1-Way' },
    { swapMarketSwapType: 1, name: '2-Way' },
  ],
};

type Answers = Parameters<typeof openMainScreen>[0]['answers'];

async function openFilter(filterPage: FilterPages, rights: object = {}, answers: Answers = {}) {
  const app = await openMainScreen({
    answers: { 'GET /navigation': () => json({ ...RIGHTS, ...rights }), ...answers },
  });
  const open = () =>
    act(() =>
      app.store.dispatch(push('SwapFilter', { params: { filterPage, setDraftFilters: true } })),
    );
  await open();
  await screen.findByText('Apply Filters');
  const isFiltered = () => isListFiltered(app.store.getState(), filterPage);
  const isBackAt = (name: string) => waitFor(() => expect(routeOf(app.store)).toBe(name));
  return { ...app, open, isFiltered, isBackAt };
}

afterEach(forgetPhone);

test('a list goes by what was chosen once that is applied', async () => {
  let isRefused = true;
  const tag = { key: 'a', label: 'Nights', category: 'Kind', resources: { keys: ['b', 'c'] } };
  const tasks = [
    { filterType: FilterType.TaskTag, filterValues: [tag] },
    { filterType: FilterType.Task, filterValues: [{ key: 'a', label: 'Ward' }, null] },
    { filterType: 99, filterValues: [{ key: 'z', label: 'Newer than this app' }] },
  ];
  const { open, isFiltered, isBackAt } = await openFilter(
    SwapStaff,
    {},
    {
      'GET /swap/filterTaskOptions': () => (isRefused ? json({}, 500) : json({ filters: tasks })),
    },
  );

  await press('Task');
  await screen.findByText('Retry');
  isRefused = false;
  await press('Retry');
  await userEvent.click(await screen.findByTestId('SwapsFilter:TaskTags:Nights'));
  expect(screen.getByText('2 Tasks')).toBeTruthy();
  expect(screen.getByText("1 filter can't be shown.")).toBeTruthy();
  await userEvent.type(screen.getByRole('textbox', { name: 'Search' }), 'WAR');
  expect(screen.getByRole('checkbox', { name: 'Ward' }).ariaChecked).toBe('false');
  expect(screen.queryByText('TASK TAGS')).toBeNull();
  await userEvent.click(screen.getByRole('button', { name: 'Apply' }));
  await isBackAt('SwapFilter');
  expect(screen.getByText('Task (2)')).toBeTruthy();
  expect(screen.getByTestId('SwapStaffSelect:TaskTag:Nights')).toBeTruthy();

  await userEvent.click(screen.getByTestId('Navigation:Back'));
  await isBackAt('HomeHome');
  expect(isFiltered()).toBe(false);
  await open();
  expect(screen.queryByText('Task (2)')).toBeNull();

  await userEvent.click(screen.getByRole('switch', { name: 'Show Blocked Swap Options' }));
  expect(isFiltered()).toBe(false);
  await press('Apply Filters');
  await isBackAt('HomeHome');
  expect(isFiltered()).toBe(true);
});

test.each([
  {
    name: 'colleagues',
    filterPage: SwapStaff,
    titles: ['Schedule View', 'Staff', 'Task'],
    asked: ['/filter/filteringStaffOptions?CompanyKey=north&IncludeOpenFilter=false'],
  },
  {
    name: 'the shifts of a market',
    filterPage: SwapMarketCondensedFilter,
    titles: ['Schedule View', 'Staff', 'Task', 'Open Shifts Type'],
    asked: [],
  },
  {
    name: 'the shifts of a market with one type',
    filterPage: SwapMarketCondensedFilter,
    rights: { swapMarketSwapTypes: [{ swapMarketSwapType: 0, name: '1-Way' }] },
    titles: ['Schedule View', 'Staff', 'Task'],
    asked: [
      '/filter/filteringStaffOptions?CompanyKey=north&IncludeOpenFilter=true',
      '/availableShifts/filterTaskOptions?CompanyKey=north',
    ],
  },
  {
    name: 'what can be offered, without schedule views',
    filterPage: SwapMarketTwoWay,
    rights: { isScheduleViewsEnabled: false },
    titles: ['Task'],
    asked: ['/swap/filterTwoWayTaskOptions?CompanyKey=north'],
  },
])('the filter of $name', async ({ filterPage, rights, titles, asked }) => {
  const { network, isBackAt } = await openFilter(filterPage, rights);
  const rows = screen.getAllByTestId(/^DropDown:/);
  expect(rows.map(({ dataset }) => dataset.testid)).toEqual(titles.map((it) => `DropDown:${it}`));
  for (const title of ['Staff', 'Task'].filter((it) => titles.includes(it))) {
    await press(title);
    await userEvent.click(await screen.findByTestId('Navigation:Cancel'));
    await isBackAt('SwapFilter');
  }
  const urls = network.calls.map(({ url }) => url.pathname + url.search);
  expect(urls).toEqual(expect.arrayContaining(asked));
});
