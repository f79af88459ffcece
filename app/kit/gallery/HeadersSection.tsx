import { RouteKey, useNavEvents } from 'app/foundation/navEvents';
import {
  Colors,
  DozaraText,
  HeaderMenuBackButton,
  HeaderMenuButton,
  HeaderMenuCancelButton,
  HeaderMenuCrossButton,
  HeaderMenuMoreButton,
  HeaderMenuMoreButtonItem,
  HeaderMenuMoreButtonRefreshItem,
  HeaderMenuMoreButtonSettingsItem,
  HeaderMenuRefreshButton,
  HeaderMenuSettingsButton,
  HeaderMenuSubmitButton,
  IconType,
  MultiHeaderMenuButtonRow,
  NavigableTabBarTop,
  type TopTab,
} from 'app/kit';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

export function HeadersSection() {
  return (
    <RouteKey.Provider value="gallery">
      <View style={styles.section}>
        <Header left={<HeaderMenuBackButton />} title="Select Type">
          <HeaderMenuRefreshButton />
          <HeaderMenuSettingsButton />
          <HeaderMenuMoreButton>
            <HeaderMenuMoreButtonRefreshItem />
            <HeaderMenuMoreButtonItem
              iconName="check-circle"
              iconType={IconType.Material}
              title="Select To Archive"
              triggerEventName="SELECT_TO_ARCHIVE"
            />
            <HeaderMenuMoreButtonSettingsItem />
          </HeaderMenuMoreButton>
        </Header>
        <Header left={<HeaderMenuCancelButton />} title="Create Request">
          <HeaderMenuSubmitButton />
        </Header>
        <Header left={<HeaderMenuCrossButton />} title="Filter">
          <HeaderMenuButton
            allowApplyText
            iconLabelLeft="Apply"
            triggerEventName="DID_PRESS_APPLY"
          />
        </Header>
        <LastAction />
        <Tabs />
      </View>
    </RouteKey.Provider>
  );
}

function Header({
  left,
  title,
  children,
}: {
  left: ReactNode;
  title: string;
  children: ReactNode;
}) {
  return (
    <View style={styles.header}>
      {left}
      <DozaraText style={styles.title}>{title}</DozaraText>
      <MultiHeaderMenuButtonRow>{children}</MultiHeaderMenuButtonRow>
    </View>
  );
}

function LastAction() {
  const [actions, setActions] = useState<string[]>([]);
  useNavEvents({ onNavigationButtonAction: (name) => setActions([...actions, name]) });
  return <DozaraText>{`Actions received: ${actions.join(', ') || 'none'}`}</DozaraText>;
}

const TABS: TopTab[] = [
  { routeName: 'Messages', title: 'Messages', badgeCount: 250 },
  { routeName: 'Notifications', title: 'Notifications', badgeCount: 5 },
  { routeName: 'Tracker', title: 'Tracker' },
  { routeName: 'Archived', title: 'Archived' },
];

function Tabs() {
  const [index, setIndex] = useState(0);
  return (
    <NavigableTabBarTop
      onChangeTab={({ routeName }) =>
        setIndex(TABS.findIndex((tab) => tab.routeName === routeName))
      }
      state={{ index, routes: TABS.map(({ routeName }) => ({ name: routeName })) }}
      tabs={TABS}
    />
  );
}

const styles = StyleSheet.create({
  section: { gap: 12 },
  header: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: Colors.Blue,
  },
  title: { color: Colors.White, fontSize: 20 },
});
