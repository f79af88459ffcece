import {
  type AppThunk,
  type RootState,
  useAppSelector,
  useThunkDispatch,
} from 'app/foundation/state';
import {
  Bar,
  Colors,
  DozaraIcon,
  DozaraText,
  DozaraToast,
  IconType,
  LIST_KEYS,
  Pressable,
  UnreadCount,
  useSafeInsets,
} from 'app/kit';
import { getOpenSelfSchedulingPeriods } from 'app/schedule/state';
import { getBadgeInfoCount, getNavigationBadges } from 'app/session/badges';
import { didPressCurrentTab, navigate } from 'app/session/navigation';
import { navigationSelectors } from 'app/session/place';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Tab } from './tabDefinitions';

export interface TabBarProps {
  tabs: Tab[];
  selectedTab: Tab | undefined;
}

export function TabBarBottom({ tabs, selectedTab }: TabBarProps) {
  const { bottom, left, right } = useSafeInsets();

  return (
    <Bar
      {...LIST_KEYS}
      role="tablist"
      style={[styles.bar, { paddingBottom: bottom, paddingLeft: left, paddingRight: right }]}
    >
      {tabs.map((tab) => (
        <TabCell isSelected={tab === selectedTab} key={tab.route} tab={tab} />
      ))}
    </Bar>
  );
}

const openTab =
  (tab: Tab): AppThunk =>
  (dispatch, getState) => {
    DozaraToast.closeRead();
    const state = getState();
    const isInView =
      navigationSelectors.getSelectedDrawerRouteName(state) === tab.route &&
      !navigationSelectors.isMenuOpen(state);
    dispatch(isInView ? didPressCurrentTab() : navigate(tab.route));
  };

const canScheduleSelf = (state: RootState) => getOpenSelfSchedulingPeriods(state).length > 0;

/** Counts come one after the other while the app starts: each draws its own tab only. */
const TabCell = memo(function TabCell({ tab, isSelected }: { tab: Tab; isSelected: boolean }) {
  const dispatch = useThunkDispatch();
  const badge = useAppSelector((state) => getBadgeInfoCount(getNavigationBadges(state), tab.route));
  const hasDot = useAppSelector((state) => tab.title === 'Schedules' && canScheduleSelf(state));
  const color = isSelected ? Colors.MediumBlue : Colors.DarkGrey;
  return (
    <Pressable
      accessibilityLabel={spokenName(tab, badge, hasDot)}
      aria-selected={isSelected}
      onPress={() => dispatch(openTab(tab))}
      role="tab"
      style={({ pressed }) => [
        styles.cell,
        isSelected && styles.selectedCell,
        pressed && styles.pressed,
      ]}
      testID={tab.testId}
    >
      <View style={styles.iconBox}>
        <DozaraIcon
          iconName={tab.icon}
          iconSize={`${tab.iconSize}px`}
          iconType={IconType.FontAwesome5}
          overrideColor={color}
        />
        {badge !== undefined && <UnreadCount count={badge} style={styles.badge} />}
        {hasDot && <View style={styles.dot} />}
      </View>
      <DozaraText
        numberOfLines={1}
        style={[styles.title, { color }, isSelected && styles.selectedTitle]}
      >
        {tab.title}
      </DozaraText>
    </Pressable>
  );
});

function spokenName({ title }: Tab, badge: string | undefined, hasDot: boolean): string {
  if (badge) return `${title}, ${badge} unread`;
  return hasDot ? `${title}, self scheduling open` : title;
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    backgroundColor: Colors.White,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.BorderColorGrey,
  },
  cell: {
    flex: 1,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 2,
    borderTopColor: 'transparent',
  },
  selectedCell: { borderTopColor: Colors.Blue, backgroundColor: Colors.TintBlue },
  pressed: { opacity: 0.6 },
  iconBox: { height: 26, alignItems: 'center', justifyContent: 'center' },
  /** In a browser, a double tap anywhere would mark the last title. */
  title: { fontSize: 11, userSelect: 'none' },
  selectedTitle: { fontWeight: 'bold' },
  /** On the icon's corner, and growing away from it. */
  badge: { position: 'absolute', top: -2, left: 14 },
  dot: {
    position: 'absolute',
    top: 0,
    right: -6,
    width: 10,
    height: 10,
    borderRadius: 5,
    borderWidth: 1,
    borderColor: Colors.White,
    backgroundColor: Colors.Yellow,
  },
});
