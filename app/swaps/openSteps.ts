import { getLocalDateOnly } from 'app/foundation/dates';
import type { RootState } from 'app/foundation/state';
import { getNavParameters, navigationSelectors } from 'app/session/place';
import type { SwappedEntry } from './state';

/** From an assignment to the cart. */
export const STEPS_TO_CART = ['SwapSelectType', 'SwapSelectStaff', 'SwapTwoWay'];

/** All that ask to whom an assignment goes. */
const STEPS = [
  ...STEPS_TO_CART,
  'SwapAvailableShiftTypeSelect',
  'SwapAvailableShift',
  'SwapSplitShift',
];

type Shift = Pick<SwappedEntry, 'ScheduleKey'> &
  Partial<Pick<SwappedEntry, 'Date' | 'StaffMember'>>;

/** The keys of pages that are open for these assignments, on any tab: some stand there under the name of their stack. */
export function findOpenSteps(
  state: RootState,
  entries: readonly Shift[],
  steps: readonly string[] = STEPS,
): string[] {
  const open = navigationSelectors.getOpenRoutes(state).filter((route) => {
    const { scheduleEntry } = getNavParameters<{ scheduleEntry: Shift }>(route);
    const isStep = steps.some((step) => route.name.endsWith(step));
    return isStep && scheduleEntry && entries.some((entry) => isSameShift(entry, scheduleEntry));
  });
  return open.map(({ key }) => key);
}

/** Two people can share a key, and so can two days. Where one side says nothing of them, the key has to do. */
function isSameShift(one: Shift, other: Shift): boolean {
  const isAlike = (a?: string, b?: string) => !a || !b || a === b;
  return (
    Boolean(one.ScheduleKey) &&
    one.ScheduleKey === other.ScheduleKey &&
    isAlike(one.StaffMember?.StaffMemberKey, other.StaffMember?.StaffMemberKey) &&
    isAlike(one.Date && getLocalDateOnly(one.Date), other.Date && getLocalDateOnly(other.Date))
  );
}
