import type { LocationDto, StaffAndTask } from 'app/schedule/state';
import { sortBy, uniqBy } from 'es-toolkit/array';
import type { SwapBundle, SwapItem } from '../state';

/** Who would do which task once the swaps are made. */
const takenBy = ({ Task, NewStaffMember }: SwapItem): StaffAndTask => ({
  taskKey: Task.TaskKey,
  staffKey: NewStaffMember.StaffMemberKey,
});

const nameOf = ({ taskKey, staffKey }: StaffAndTask) => taskKey + staffKey;

export function staffAndTasksOf(bundles: readonly SwapBundle[]): StaffAndTask[] {
  const pairs = bundles.flatMap(({ Swaps }) => Swaps.map(takenBy));
  const known = pairs.filter(({ taskKey, staffKey }) => taskKey && staffKey);
  return sortBy(uniqBy(known, nameOf), [nameOf]);
}

type PlacesOfPair = StaffAndTask & { locations: LocationDto[] };

/** Where each assignment is worked by whoever takes it. */
export function withPlaces(bundle: SwapBundle, places: readonly PlacesOfPair[]): SwapBundle {
  const Swaps = bundle.Swaps.map((swap) => {
    const found = places.find((pair) => nameOf(pair) === nameOf(takenBy(swap)));
    return found ? { ...swap, Locations: found.locations } : swap;
  });
  return { ...bundle, Swaps };
}
