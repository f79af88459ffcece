import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  Colors,
  DozaraIcon,
  DozaraText,
  FontAwesomeIconNames,
  HeaderMenuMoreButton,
  HeaderMenuMoreButtonItem,
  HeaderMenuMoreButtonRefreshItem,
  IconType,
  IoniconNames,
  NavigationOptions,
  Pressable,
  SCREEN_TITLE,
  titleStyles,
} from 'app/kit';
import { getSelectedTimeZone, type ViewData } from 'app/schedule/state';
import {
  BackButton,
  EnhancedNavAction,
  type ScreenContext,
  type ScreenOptions,
} from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { StyleSheet, View } from 'react-native';
import { selectTimeZone } from './timeZones';

export type ScheduleViewParams = { viewData: ViewData };

declare module 'app/session/place' {
  interface RouteParams {
    ScheduleView: ScheduleViewParams;
  }
}

export const ScheduleViewAction = {
  Refresh: EnhancedNavAction.Refresh,
  Search: 'SEARCH',
  SelectTimeZone: 'SELECT_TIME_ZONE',
} as const;

/** For a screen that shows one of the company's schedules, or a collection of them, under its name. */
export const namedScheduleOptions = (context: ScreenContext, name = ''): ScreenOptions => ({
  ...NavigationOptions('Schedules', 'calendar')(context),
  headerTitle: () => <ScheduleName name={name} />,
  headerLeft: () => <BackButton />,
});

export function scheduleViewOptions(context: ScreenContext): ScreenOptions {
  const { viewData = {} } = getNavParameters<ScheduleViewParams>(context.route);
  const { name, hasMultipleTimeZones, linkKey } = viewData;
  return {
    ...namedScheduleOptions(context, name),
    ...(hasMultipleTimeZones && {
      headerTitle: () => <ScheduleViewHeaderTitle linkKey={linkKey} name={name} />,
    }),
    headerRight: () => (
      <HeaderMenuMoreButton>
        <HeaderMenuMoreButtonRefreshItem />
        <HeaderMenuMoreButtonItem
          iconName="search"
          title="Search"
          triggerEventName={ScheduleViewAction.Search}
        />
        {hasMultipleTimeZones && (
          <HeaderMenuMoreButtonItem
            iconName={IoniconNames.Globe}
            iconType={IconType.Ionicon}
            title="Select Time Zone"
            triggerEventName={ScheduleViewAction.SelectTimeZone}
          />
        )}
      </HeaderMenuMoreButton>
    ),
  };
}

/** Of a link that is shown in several time zones: with the one chosen, and the way to another. */
function ScheduleViewHeaderTitle({ name = '', linkKey }: Pick<ViewData, 'name' | 'linkKey'>) {
  const dispatch = useThunkDispatch();
  const zone = useAppSelector(getSelectedTimeZone);
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => dispatch(selectTimeZone(linkKey))}
      style={titleStyles.lines}
    >
      <ScheduleName name={name} />
      {zone?.Id && (
        <View style={styles.zone}>
          <DozaraText style={styles.abbreviation}>{zone.Abbreviation}</DozaraText>
          <DozaraIcon
            iconName={FontAwesomeIconNames.DropdownArrow}
            iconSize="11px"
            iconType={IconType.FontAwesome5}
            overrideColor={Colors.White}
          />
        </View>
      )}
    </Pressable>
  );
}

function ScheduleName({ name }: { name: string }) {
  return (
    <DozaraText {...SCREEN_TITLE} numberOfLines={1} style={styles.name}>
      {name}
    </DozaraText>
  );
}

const styles = StyleSheet.create({
  name: { color: Colors.White, fontSize: 16, fontWeight: 'bold' },
  zone: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  abbreviation: { color: Colors.White, fontSize: 11 },
});
