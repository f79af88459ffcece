import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Pressable } from '../taps/Pressable';
import { DozaraText } from '../text/DozaraText';
import { Colors } from '../theme/colors';
import { appTheme } from '../theme/theme';
import { LIST_KEYS } from './listKeys';
import { UnreadCount } from './UnreadCount';

export type TopTab = {
  routeName: string;
  title: string;
  /** Of what is unread. */
  badgeCount?: number;
  /** A disabled tab is neither drawn nor chosen. */
  isDisabled?: boolean;
};

export type NavigableTabBarTopProps = {
  tabs: readonly TopTab[];
  /** The tab navigator's state, as its `tabBar` receives it. */
  state: { index: number; routes: readonly { name: string }[] };
  /** Asks the owner to open a tab. */
  onChangeTab: (tab: TopTab) => void;
  /** How the test identifiers of the tabs begin. */
  testPrefix?: string;
};

/** Widths of a tab below which "Notifications" leaves no room for its count, or does not fit itself. */
const ROOM_FOR_COUNT = 124;
const ROOM_FOR_LONG_WORD = 96;
/** Below it, "Available Shifts" would break into two lines once it is chosen, and bold. */
const ROOM_FOR_TWO_WORDS = 114;

/** For a tab navigator with `tabBarPosition: 'top'`. */
export function NavigableTabBarTop({
  tabs,
  state,
  onChangeTab,
  testPrefix = 'NavTab:',
}: NavigableTabBarTopProps) {
  const enabledTabs = tabs.filter(({ isDisabled }) => isDisabled !== true);
  const { width: windowWidth } = useWindowDimensions();
  const focusedRouteName = state.routes[state.index]?.name;
  const focusedTab = enabledTabs.find(({ routeName }) => routeName === focusedRouteName);

  function chooseTab(tab: TopTab) {
    const hasRoute = state.routes.some(({ name }) => name === tab.routeName);
    if (focusedRouteName && tab !== focusedTab && hasRoute) onChangeTab(tab);
  }

  useAfterUpdate(function leaveTabThatIsGone() {
    const [firstTab] = enabledTabs;
    if (!focusedTab && firstTab) chooseTab(firstTab);
  });

  return (
    <View {...LIST_KEYS} role="tablist" style={styles.bar}>
      {enabledTabs.map((tab) => (
        <TabCell
          key={tab.routeName}
          isFocused={tab === focusedTab}
          onPress={() => chooseTab(tab)}
          tab={tab}
          testProperty={testPrefix + tab.routeName}
          width={windowWidth / enabledTabs.length}
        />
      ))}
    </View>
  );
}

type TabCellProps = {
  tab: TopTab;
  width: number;
  isFocused: boolean;
  onPress: () => void;
  testProperty: string;
};

function TabCell({
  tab: { title, badgeCount },
  width,
  isFocused,
  onPress,
  testProperty,
}: TabCellProps) {
  const badge = badgeText(badgeCount);
  return (
    <Pressable
      testID={testProperty}
      accessibilityLabel={badge && `${title.trim()}, ${badge} unread`}
      aria-selected={isFocused}
      onPress={onPress}
      role="tab"
      style={[styles.cell, isFocused && styles.focusedCell]}
    >
      <DozaraText
        numberOfLines={2}
        style={[
          styles.title,
          width < ROOM_FOR_TWO_WORDS && styles.smallTitle,
          width < ROOM_FOR_LONG_WORD && styles.smallestTitle,
          isFocused && styles.focusedTitle,
        ]}
      >
        {title}
      </DozaraText>
      {badge !== undefined && (
        <UnreadCount
          count={badge}
          style={width < ROOM_FOR_COUNT ? styles.countInCorner : styles.count}
        />
      )}
    </Pressable>
  );
}

function badgeText(count = 0): string | undefined {
  if (count <= 0) return undefined;
  return count > 99 ? '99+' : String(count);
}

function useAfterUpdate(act: () => void) {
  const isShown = useRef(false);
  const runAct = useEffectEvent(act);
  useEffect(() => {
    if (isShown.current) runAct();
    isShown.current = true;
  });
}

const styles = StyleSheet.create({
  bar: {
    height: 49,
    flexDirection: 'row',
    backgroundColor: Colors.White,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.LightGrey,
  },
  cell: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 2,
    backgroundColor: Colors.White,
    borderBottomWidth: 3,
    borderBottomColor: Colors.BannerBackgroundLightBlue,
  },
  focusedCell: {
    backgroundColor: Colors.BannerBackgroundLightBlue,
    borderBottomColor: Colors.LightBlue,
  },
  title: {
    flexShrink: 1,
    color: appTheme.colors.letters.primary,
    fontSize: 14,
    textAlign: 'center',
  },
  smallTitle: { fontSize: 13 },
  smallestTitle: { fontSize: 12 },
  focusedTitle: { fontWeight: 'bold' },
  count: { marginLeft: 2, bottom: 5 },
  countInCorner: { position: 'absolute', top: 0, right: 1 },
});
