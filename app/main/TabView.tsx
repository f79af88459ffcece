import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TabBarBottom, type TabBarProps } from './TabBarBottom';

interface TabViewProps extends TabBarProps {
  children: ReactNode;
  showTabBar?: boolean;
}

export function TabView({ children, showTabBar = true, ...bar }: TabViewProps) {
  return (
    <View style={styles.fill}>
      <View style={styles.fill}>{children}</View>
      {showTabBar && <TabBarBottom {...bar} />}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
