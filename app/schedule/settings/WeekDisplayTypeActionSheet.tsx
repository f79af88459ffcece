import { WeekDisplayTypeLabels } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { DisplayPreferencesActionSheet } from './DisplayPreferencesActionSheet';
import { chooseWeekDisplayType } from './weekDisplay';

/** The row with the first day of the week, and the choice that it opens. */
export function WeekDisplayTypeActionSheet() {
  const dispatch = useThunkDispatch();
  const { EffectiveWeekDisplayType: current } = useAppSelector(getSelectedCompanyOrThrow);
  const options = WeekDisplayTypeLabels.map(({ label, value }) => ({
    label,
    value,
    isSelected: value === current,
  }));
  return (
    <DisplayPreferencesActionSheet
      displayPreference="Week Display"
      onPress={({ value }) => dispatch(chooseWeekDisplayType(value))}
      options={options}
    />
  );
}
