import { fireEvent, render, screen } from '@testing-library/react';
import { NavigableTabBarTop, type TopTab } from '..';

const TABS: TopTab[] = [
  { routeName: 'ActionNeeded', title: 'Action Needed' },
  { routeName: 'History', title: 'History' },
  { routeName: 'Limits', title: 'Limits', isDisabled: true },
  { routeName: 'Unknown', title: 'Not in the navigator' },
];
const onChangeTab = jest.fn();

function bar(focused: string, tabs = TABS) {
  const routes = ['ActionNeeded', 'History', 'Limits'].map((name) => ({ name }));
  const index = routes.findIndex(({ name }) => name === focused);
  return <NavigableTabBarTop onChangeTab={onChangeTab} state={{ index, routes }} tabs={tabs} />;
}

const enabled = (tabs: TopTab[]) => tabs.map((tab) => ({ ...tab, isDisabled: false }));
const tabNames = () => screen.getAllByRole('tab').map((tab) => tab.textContent);

beforeEach(() => onChangeTab.mockClear());

test('draws the tabs that are allowed at the moment', () => {
  const { rerender } = render(bar('History'));
  expect(tabNames()).toEqual(['Action Needed', 'History', 'Not in the navigator']);
  expect(screen.getByRole('tab', { selected: true }).textContent).toBe('History');
  rerender(bar('History', enabled(TABS)));
  expect(tabNames()).toEqual(['Action Needed', 'History', 'Limits', 'Not in the navigator']);
});

test('a press opens a tab that is not in view and that the navigator has', () => {
  render(bar('History'));
  for (const title of ['History', 'Not in the navigator', 'Action Needed']) {
    fireEvent.click(screen.getByRole('tab', { name: title }));
  }
  expect(onChangeTab.mock.calls).toEqual([[TABS[0]]]);
});

test('leaves a tab that is no longer allowed, but not before the first update', () => {
  const { rerender } = render(bar('Limits', enabled(TABS)));
  rerender(bar('Limits', enabled(TABS)));
  expect(onChangeTab).not.toHaveBeenCalled();
  rerender(bar('Limits'));
  expect(onChangeTab.mock.calls).toEqual([[TABS[0]]]);
});

test.each([
  [undefined, ''],
  [0, ''],
  [5, '5'],
  [99, '99'],
  [100, '99+'],
])('a count of %s shows the badge "%s"', (badgeCount, badge) => {
  render(bar('History', [{ routeName: 'History', title: 'Inbox ', badgeCount }]));
  expect(tabNames()).toEqual([`Inbox ${badge}`]);
});
