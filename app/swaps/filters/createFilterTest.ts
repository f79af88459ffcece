import type { SwapMarketSwapType } from 'app/foundation/sharedTypes';
import type { FilterKeys } from '../state';

interface FilteredRow {
  staffMemberKey?: string;
  taskKey?: string;
  /** Missing in lists without shifts on offer; null for what stands among them and has none. */
  swapType?: SwapMarketSwapType | null;
}

/** Tells which rows pass: thousands may be asked about, so the keys are laid out once. */
export function createFilterTest(keys: FilterKeys): (row: FilteredRow) => boolean {
  const isStaffChosen = createKeyTest(keys.staffFilterKeys);
  const isTaskChosen = createKeyTest(keys.taskFilterKeys);
  const isTypeChosen = createKeyTest(keys.availableShiftTypeKeys);
  const isInChosenView = createViewTest(keys);
  return (row) =>
    isStaffChosen(row.staffMemberKey) &&
    isTaskChosen(row.taskKey) &&
    isInChosenView(row) &&
    (row.swapType === undefined || isTypeChosen(row.swapType));
}

/** Where nothing is chosen, everything passes. */
function createKeyTest<Key>(chosen?: readonly Key[]): (key: Key | null | undefined) => boolean {
  if (!chosen) return () => true;
  const keys = new Set<Key | null | undefined>(chosen);
  return (key) => keys.has(key);
}

/** One and the same view has to hold both the person and the task. */
function createViewTest(keys: FilterKeys): (row: FilteredRow) => boolean {
  const { scheduleViewFilterStaffKeys: ofStaff, scheduleViewFilterTaskKeys: ofTasks } = keys;
  if (!ofStaff || !ofTasks) return () => true;
  const viewsOfStaff = viewsByKey(ofStaff);
  const viewsOfTask = viewsByKey(ofTasks);
  return ({ staffMemberKey, taskKey }) => {
    const views = viewsOfTask.get(taskKey) ?? [];
    return viewsOfStaff.get(staffMemberKey)?.some((view) => views.includes(view)) ?? false;
  };
}

function viewsByKey(pairs: NonNullable<FilterKeys['scheduleViewFilterStaffKeys']>) {
  const views = new Map<string | undefined, string[]>();
  for (const { key, tagIdentifier } of pairs) {
    const known = views.get(key);
    if (known) known.push(tagIdentifier);
    else views.set(key, [tagIdentifier]);
  }
  return views;
}
