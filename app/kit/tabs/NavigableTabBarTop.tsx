import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Pressable } from '../taps/Pressable';
import { DozaraText } from '../text/DozaraText';
import { Colors } from '../theme/colors';
import { appTheme } from '../theme/theme';
import { LIST_KEYS } from './listKeys';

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

/** Widths of a tab below which "Notifications" leaves none for its badge, or does not fit itself. */
const ROOM_FOR_BADGE = 110;
const ROOM_FOR_LONG_WORD = 96;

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
          width < ROOM_FOR_LONG_WORD && styles.smallTitle,
          isFocused && styles.focusedTitle,
        ]}
      >
        {title}
      </DozaraText>
      {badge !== undefined && (
        <View style={[styles.badge, width < ROOM_FOR_BADGE && styles.badgeInCorner]}>
          <DozaraText style={styles.badgeText}>{badge}</DozaraText>
        </View>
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
  smallTitle: { fontSize: 12 },
  focusedTitle: { fontWeight: 'bold' },
  badge: {
    minWidth: 14,
    height: 14,
    marginLeft: 2,
    bottom: 5,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 7,
    backgroundColor: appTheme.colors.strong.danger,
  },
  badgeInCorner: { position: 'absolute', top: 2, right: 2, bottom: undefined },
  badgeText: { marginHorizontal: 2, color: Colors.White, fontSize: 8 },
});
