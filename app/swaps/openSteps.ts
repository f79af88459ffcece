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

type Keyed = Pick<SwappedEntry, 'ScheduleKey'>;

/** The keys of pages that are open for these assignments, on any tab: some stand there under the name of their stack. */
export function findOpenSteps(
  state: RootState,
  entries: readonly Keyed[],
  steps: readonly string[] = STEPS,
): string[] {
  const keys = entries.map((entry) => entry.ScheduleKey);
  const open = navigationSelectors.getOpenRoutes(state).filter((route) => {
    const { scheduleEntry } = getNavParameters<{ scheduleEntry: Keyed }>(route);
    const isStep = steps.some((step) => route.name.endsWith(step));
    return isStep && scheduleEntry?.ScheduleKey && keys.includes(scheduleEntry.ScheduleKey);
  });
  return open.map(({ key }) => key);
}
