import { render, screen } from '@testing-library/react';
import type { RequestLimit } from '../../state';
import { RequestLimitsList } from './RequestLimitsList';

const limit = (RequestLimitKey: string, count: number | 'n/a', total: number | 'n/a') =>
  ({
    RequestLimitKey,
    RequestLimitName: RequestLimitKey,
    DateRange: '1/1/2024 - 12/31/2024',
    RequestCountCurrent: 2,
    RequestCountMax: count,
    RequestCountRemaining: 'n/a',
    RequestTotalCurrent: 3,
    RequestTotalMax: total,
    RequestTotalRemaining: 'n/a',
  }) satisfies RequestLimit;

test.each([
  ['numbers of requests alone', [limit('Vacation', 15, 'n/a')], ['Request']],
  [
    'totals alone, for one limit of two',
    [limit('Vacation', 'n/a', 10), limit('Education', 'n/a', 'n/a')],
    ['Total'],
  ],
  ['both', [limit('Vacation', 15, 10)], ['Request', 'Total']],
  ['nothing', [limit('Vacation', 'n/a', 'n/a')], []],
])('the limits of %s', (_, limits, groups) => {
  render(<RequestLimitsList requestLimits={limits} />);
  const isShown = (text: string) => screen.queryAllByText(text).length > 0;
  expect(['Request', 'Total'].filter(isShown)).toEqual(groups);
  expect(isShown('1/1/24 - 12/31/24')).toBe(groups.length > 0);
  expect(isShown('There are no request limits for this staff member')).toBe(!groups.length);
});

test.each([
  ['12/1/2026 - 1/20/2027', '12/1/26 - 1/20/27'],
  ['20.12.2026 - 20.1.2027', '20.12.26 - 20.1.27'],
  ['2026-12-20 - 2027-01-20', '2026-12-20 - 2027-01-20'],
])('the days of a limit from %s', (DateRange, text) => {
  render(<RequestLimitsList requestLimits={[{ ...limit('Vacation', 15, 10), DateRange }]} />);
  expect(screen.getByText(text)).toBeTruthy();
});
