import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useThunkDispatch } from 'app/foundation/state';
import {
  HeaderMenuButton,
  HeaderMenuRefreshButton,
  IconType,
  MultiHeaderMenuButtonRow,
} from 'app/kit';
import {
  EnhancedNavAction,
  navigate,
  RouteKey,
  triggerNavButtonEvent,
} from 'app/session/navigation';
import { useContext } from 'react';
import {
  HomeActionSheetValue,
  HomeScheduleSettingsActionSheet,
} from './HomeScheduleSettingsActionSheet';

export const SEARCH_ACTION = 'SEARCH';
const SEARCH_WINDOW_MS = 500;

export function HeaderRightButtons() {
  const dispatch = useThunkDispatch();
  const routeKey = useContext(RouteKey);
  const hasSettings = useIsOn(FeatureKey.MobileDefaultScheduleSettings);

  function choose(value: HomeActionSheetValue) {
    switch (value) {
      case HomeActionSheetValue.Refresh:
        return triggerNavButtonEvent(routeKey, EnhancedNavAction.Refresh);
      case HomeActionSheetValue.Settings:
        return dispatch(navigate('ScheduleSettings'));
    }
  }

  return (
    <MultiHeaderMenuButtonRow>
      <HeaderMenuButton
        debounceDuration={SEARCH_WINDOW_MS}
        accessibilityLabel="Search"
        iconName="search"
        iconType={IconType.Material}
        testProperty="Header:Search"
        triggerEventName={SEARCH_ACTION}
      />
      {hasSettings ? (
        <HomeScheduleSettingsActionSheet onPress={({ value }) => choose(value)} />
      ) : (
        <HeaderMenuRefreshButton />
      )}
    </MultiHeaderMenuButtonRow>
  );
}
