import type { AllowedSwapStaff } from '../state';
import { groupStaff } from './groupStaff';
import { nextSwapStep } from './nextSwapStep';

const staff = true;
const trade = true;
const market = true;

test.each([
  [{ staff }, 'SwapSelectStaff'],
  [{ trade }, 'SwapTwoWay'],
  [{ staff, trade }, 'SwapSelectType'],
  [{ staff, market }, 'SwapSelectType'],
  [{ trade, market }, 'SwapSelectType'],
  [{ market }, 'SwapSelectType'],
  [{}, 'SwapSelectType'],
])('where an assignment that offers %j leads', (offered, step) => {
  const options = {
    ShowChooseStaff: 'staff' in offered,
    ShowTwoWaySwap: 'trade' in offered,
    ShowSendToAvailableShifts: 'market' in offered,
  };
  expect(nextSwapStep(options)).toBe(step);
});

test('who works twice on a day is one person with two assignments', () => {
  const row = (key: string, work?: string) =>
    ({
      StaffMemberKey: key,
      Abbreviation: key,
      ScheduleEntry: work && { ScheduleKey: work },
    }) as AllowedSwapStaff;
  const colleagues = groupStaff([row('ann', 'day'), row('bob'), row('ann', 'call')]);
  expect(
    colleagues.map(({ staff: { Abbreviation }, entries }) => [
      Abbreviation,
      ...entries.map(({ ScheduleKey }) => ScheduleKey),
    ]),
  ).toEqual([['ann', 'day', 'call'], ['bob']]);
});
