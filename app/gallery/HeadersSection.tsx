/*
 * Shows navigation headers and a tab bar in working order inside the gallery page. When the module
 * loads, each sample becomes a small navigator with one screen, and that screen prints the names
 * of the header actions it receives. At render, each navigator gets a container of its own, so
 * several can stand on one page without sharing navigation state. The tab bar works without a
 * navigator: local state plays the part of the navigation state.
 */
import { NavigationContainer } from '@react-navigation/native';
import {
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
  NavigationOptions,
  type TopTab,
} from 'app/kit';
import { useNavEvents } from 'app/session/navigation';
import { stack } from 'app/session/navigation/screens';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * Built once at load, so the navigators keep their identity between renders. The calls may stand
 * above `sampleHeader` and `ReceivedActions` because function declarations are hoisted. Titles
 * must differ, since they also serve as React keys.
 */
const SAMPLE_HEADERS = [
  sampleHeader(
    'Select Type',
    <HeaderMenuBackButton />,
    <MultiHeaderMenuButtonRow>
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
    </MultiHeaderMenuButtonRow>,
  ),
  sampleHeader('Create Request', <HeaderMenuCancelButton />, <HeaderMenuSubmitButton />),
  sampleHeader(
    'Request Split Confirmation',
    <HeaderMenuCrossButton />,
    <HeaderMenuButton allowApplyText iconLabelLeft="Apply" triggerEventName="DID_PRESS_APPLY" />,
  ),
];

/** Drawn by the app's own navigation, since a header is as good as the room it leaves its buttons. */
export function HeadersSection() {
  return (
    <View style={styles.section}>
      {SAMPLE_HEADERS.map(({ title, Screen }) => (
        <View key={title} style={styles.screen}>
          <NavigationContainer>
            <Screen />
          </NavigationContainer>
        </View>
      ))}
      <Tabs />
    </View>
  );
}

/**
 * The title doubles as the route name, so each navigator has exactly one route.
 */
function sampleHeader(title: string, left: ReactNode, right: ReactNode) {
  const navigator = stack({
    [title]: {
      screen: ReceivedActions,
      // The spread comes first so that the sample's own left and right parts replace whatever the
      // shared options set for them.
      options: (context) => ({
        ...NavigationOptions(title)(context),
        headerLeft: () => left,
        headerRight: () => right,
      }),
    },
  });
  return { title, Screen: navigator.getComponent() };
}

function ReceivedActions() {
  const [actions, setActions] = useState<string[]>([]);
  // Names are appended in order of arrival, and a repeated press is listed again.
  useNavEvents({ onNavigationButtonAction: (name) => setActions([...actions, name]) });
  return (
    <DozaraText style={styles.actions}>{`Received: ${actions.join(', ') || 'nothing'}`}</DozaraText>
  );
}

const TABS: TopTab[] = [
  { routeName: 'Messages', title: 'Messages', badgeCount: 250 },
  { routeName: 'Notifications', title: 'Notifications', badgeCount: 5 },
  { routeName: 'Tracker', title: 'Tracker' },
  { routeName: 'Archived', title: 'Archived' },
];

/**
 * Pressing Tracker looks up its route name in `TABS`, stores index 2 and hands it back through
 * `state`. The routes are derived from the same array, which keeps index and tab in step.
 */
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
  screen: { height: 110 },
  actions: { padding: 12 },
});
