import type { Choice } from 'app/answers';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { DozaraText } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import type { ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { useMealBreakOverridesGetMealBreakOverridesQuery } from '../api';
import { ClockChoicePage } from '../pages/ClockChoicePage';
import { clockPageOptions } from '../pages/clockPageOptions';
import { getSelectedKeys, type MealBreakOverride, type PunchForm, setSelectedKeys } from '../state';

type Params = {
  /** The selected one, which the page knows by itself. */
  companyKey?: string;
  form?: PunchForm;
};

declare module 'app/session/place' {
  interface RouteParams {
    ClockOutSelectOverrideList: Params;
  }
}

/** The page that opened it finds the choice in the store. */
export function ClockOutSelectOverrideListPage({ route }: Pick<ScreenContext, 'route'>) {
  const dispatch = useThunkDispatch();
  const { form = 'clockOut' } = getNavParameters<Params>(route) ?? {};
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const { selectedMealBreakOverrideKey } = useAppSelector((state) => getSelectedKeys(state, form));
  const query = useMealBreakOverridesGetMealBreakOverridesQuery({ companyKey });

  return (
    <ClockChoicePage
      describe={describeOverride}
      emptyText="No overrides available"
      noun="Override"
      onSelect={({ key }) => dispatch(setSelectedKeys(form, { selectedMealBreakOverrideKey: key }))}
      query={query}
      renderContent={renderOverride}
      selectedKey={selectedMealBreakOverrideKey?.toString()}
      title="ALL MEAL BREAK OVERRIDES"
    />
  );
}

ClockOutSelectOverrideListPage.navigationOptions = clockPageOptions('Select Meal Break Override');

const describeOverride = ({ key, label }: MealBreakOverride): Choice => ({
  key: key.toString(),
  abbreviation: label,
  name: label,
  testId: `TimeClock:Override:${label}`,
});

const renderOverride = ({ label }: MealBreakOverride) => (
  <DozaraText numberOfLines={1}>{label}</DozaraText>
);
