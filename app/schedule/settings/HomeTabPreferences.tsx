/*
 * Lets a person choose the layout, the view and the ordering of the schedule on Home. The choices
 * are loaded when the section mounts and read from the store, as is the schedule that results from
 * them. A pressed option is dispatched as a thunk, and the rows follow the store. The feature
 * switch changes headings and sequence, not which settings there are.
 */
import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { FontAwesome5ProIconNames, SettingsHeading, SettingsRow } from 'app/kit';
import { navigate } from 'app/session/navigation';
import { useEffect } from 'react';
import { loadHomeChoices, setHomeDisplayBy, setHomeLayout } from '../preferences/homeChoices';
import { getHomeChoices } from '../state/contextSelectors';
import {
  DisplayPreferencesActionSheetValue,
  getOnlyViewType,
  type HomeChoices,
  type HomeSchedule,
} from '../state/homeSchedule';
import { getHomeSchedule } from '../state/homeScheduleSelectors';
import { ScheduleViewTypes } from '../state/scheduleViews';
import { DisplayPreferencesActionSheet } from './DisplayPreferencesActionSheet';
import { getDisplayByOptions, getLayoutOptions } from './homeOptions';

/** Which schedule Home shows, and how. */
export function HomeTabPreferences() {
  const dispatch = useThunkDispatch();
  const hasPreferencesOfAllSchedules = useIsOn(FeatureKey.MobileCalendarWeekDisplay);
  const choices = useAppSelector(getHomeChoices);
  const home = useAppSelector(getHomeSchedule);
  // The void keeps the thunk's result from being returned, since React would take a returned value
  // for the cleanup function.
  useEffect(() => void dispatch(loadHomeChoices()), [dispatch]);
  // Nothing is drawn until both are there, so the rows below can rely on a view and on choices.
  if (!choices || !home) return null;

  const { view } = home;
  const openViews = () => dispatch(navigate('ScheduleViewsPage'));
  // Shared by both arrangements, which differ only in the title they give this row.
  const viewRow = {
    iconName: FontAwesome5ProIconNames.CalendarAlt,
    opens: 'page',
    value: view.name,
    onPress: openViews,
  } as const;
  return hasPreferencesOfAllSchedules ? (
    <>
      <SettingsHeading text="HOME TAB DISPLAY PREFERENCES" />
      <LayoutRow {...choices} {...home} />
      <SettingsRow {...viewRow} title="Default Schedule View" />
      <DisplayByRow {...choices} {...home} />
    </>
  ) : (
    <>
      <SettingsHeading text="DISPLAY PREFERENCES" />
      <LayoutRow {...choices} {...home} />
      <DisplayByRow {...choices} {...home} />
      <SettingsHeading text="DEFAULT SCHEDULE VIEW" />
      <SettingsRow {...viewRow} title="Schedule View" />
    </>
  );
}

/**
 * While disabled the row shows no value, because no disabledValue is passed.
 */
function LayoutRow({ layout, viewType }: HomeChoices & HomeSchedule) {
  const dispatch = useThunkDispatch();
  return (
    <DisplayPreferencesActionSheet
      displayPreference="Schedule Layout"
      // Who is working now is always a list.
      isDisabled={viewType === ScheduleViewTypes.RealTime}
      onPress={({ value }) => dispatch(setHomeLayout(value))}
      options={getLayoutOptions(layout)}
    />
  );
}

/**
 * A view with only one possible type leaves nothing to choose, so the row is disabled. It still
 * shows the stored choice, or Default where none was made.
 */
function DisplayByRow({ displayBy, view }: HomeChoices & HomeSchedule) {
  const dispatch = useThunkDispatch();
  return (
    <DisplayPreferencesActionSheet
      disabledValue={displayBy ?? DisplayPreferencesActionSheetValue.Default}
      displayPreference="Display by"
      isDisabled={getOnlyViewType(view) !== undefined}
      onPress={({ value }) => dispatch(setHomeDisplayBy(value))}
      options={getDisplayByOptions(view, displayBy)}
    />
  );
}
