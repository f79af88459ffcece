import { countAll, type WithGaps } from 'app/foundation/records';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { getNavItemsInfo } from 'app/session/navItems';
import { navigate } from 'app/session/navigation';
import {
  clockInDataArgs,
  useMealBreakOverridesGetMealBreakOverridesQuery,
  useTimeClockLocationFetchTimePunchClockInDataQuery,
} from 'app/time/api';
import {
  type EditTimePunchEvent,
  getSelectedKeys,
  type PunchEditing,
  type TimeClockLocation,
} from 'app/time/state';
import { FormRow } from './FormRow';
import { useIsNewerForm } from './useIsNewerForm';

type ChoiceRowsProps = { editing: PunchEditing; punch: EditTimePunchEvent };

/** Where the company lets people say so: where a punch was made, and why its break was missed. */
export function ChoiceRows(props: ChoiceRowsProps) {
  const isShown = useIsNewerForm();
  const isBreakShown = useAppSelector(getNavItemsInfo)?.IsMealBreakSignOffEnabled;
  if (!isShown) return null;
  return (
    <>
      <TimePunchLocationRow {...props} />
      {isBreakShown && <MealBreakOverrideRow {...props} />}
    </>
  );
}

const NOWHERE: WithGaps<TimeClockLocation> = { items: [], missing: 0 };

export function usePunchLocations() {
  const { CompanyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const isShown = useIsNewerForm();
  const query = useTimeClockLocationFetchTimePunchClockInDataQuery(clockInDataArgs(CompanyKey), {
    skip: !isShown,
  });
  return {
    locations: (isShown && query.currentData?.allLocations) || NOWHERE,
    isLoading: query.isLoading,
  };
}

function TimePunchLocationRow({ editing, punch }: ChoiceRowsProps) {
  const dispatch = useThunkDispatch();
  const { locations } = usePunchLocations();
  const { selectedLocationKey } = useAppSelector((state) => getSelectedKeys(state, editing));
  const hasChoice = countAll(locations) > 0;
  if (!hasChoice && !punch.location) return null;
  const chosen = locations.items.find(({ locationKey }) => locationKey === selectedLocationKey);
  const params = { form: editing };
  return (
    <FormRow
      disabled={!hasChoice}
      label="Location"
      onPress={hasChoice ? () => dispatch(navigate('ClockInLocations', { params })) : undefined}
      placeholder="Required"
      value={chosen?.locationName ?? punch.location?.Name}
    />
  );
}

function MealBreakOverrideRow({ editing, punch }: ChoiceRowsProps) {
  const dispatch = useThunkDispatch();
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const { selectedMealBreakOverrideKey: selected } = useAppSelector((state) =>
    getSelectedKeys(state, editing),
  );
  const { currentData: overrides } = useMealBreakOverridesGetMealBreakOverridesQuery(
    { companyKey },
    { skip: selected === undefined },
  );
  const chosen = overrides?.items.find(({ key }) => key === selected);
  const params = { companyKey, form: editing };
  return (
    <FormRow
      label="Meal Break Override"
      onPress={() => dispatch(navigate('ClockOutSelectOverrideList', { params }))}
      placeholder="Optional"
      value={chosen?.label ?? punch.mealBreakOverride?.Name}
    />
  );
}
