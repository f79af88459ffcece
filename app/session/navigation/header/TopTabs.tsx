import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RouteName } from '../destinations';
import { AppHeader } from './AppHeader';
import { ScreenTabBar } from './ScreenTabBar';

interface TopTabsProps extends Pick<BottomTabBarProps, 'state' | 'descriptors'> {
  children: ReactNode;
}

/** Lays the header of the tab in view above the bar; a navigator in a tab draws its own. */
export function TopTabs({ state, descriptors, children }: TopTabsProps) {
  const route = state.routes[state.index];
  const inView = route && descriptors[route.key];
  return (
    <View style={styles.fill}>
      {inView && !route.state && <AppHeader {...inView} />}
      {children}
    </View>
  );
}

interface TopTabsBarProps extends BottomTabBarProps {
  tabBar?: ComponentType<Pick<BottomTabBarProps, 'state'>>;
}

export function TopTabsBar({ tabBar: TabBar, state, descriptors }: TopTabsBarProps) {
  if (TabBar) return <TabBar state={state} />;

  const tabs = state.routes.map(({ key, name }) => ({
    routeName: name as RouteName,
    title: descriptors[key]?.options.title ?? name,
  }));
  return <ScreenTabBar state={state} tabs={tabs} />;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
