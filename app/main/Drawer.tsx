import {
  type DrawerContentComponentProps,
  getDrawerStatusFromState,
} from '@react-navigation/drawer';
import { DozaraConfig, environmentIsProd } from 'app/foundation/config';
import { useAppSelector } from 'app/foundation/state';
import {
  Colors,
  DozaraLogo,
  DozaraText,
  DozaraToast,
  FirstStop,
  FocusKeeper,
  LIST_KEYS,
  PageScroll,
  useSafeInsets,
  useWayBack,
} from 'app/kit';
import { readAppIdentity } from 'app/platform/device/device';
import { getCurrentUser } from 'app/session/users';
import { memo, useEffect, useLayoutEffect, useState } from 'react';
import { Animated, Platform, StatusBar, StyleSheet, View } from 'react-native';
import { DrawerNavigatorItems } from './DrawerNavigatorItems';

const FADE_MS = 500;
/** On phones the button beside the menu, which closes it, has to stay within reach of screen readers. */
const HAS_KEYS = Platform.OS === 'web';
/** By then the first page is there, and nobody has looked for the menu. */
const DRAWN_AFTER_MS = 1500;

/** The side menu: the features that this person has in the selected company. */
export function Drawer(props: DrawerContentComponentProps) {
  const isOpen = getDrawerStatusFromState(props.state) === 'open';
  const isNeeded = useIsNeeded(isOpen);
  // A message would lie on its items.
  useLayoutEffect(() => (isOpen ? DozaraToast.hide() : undefined), [isOpen]);
  useWayBack(isOpen);
  // Else keys and screen readers would walk through the closed menu first.
  const closed = { inert: !isOpen, 'aria-hidden': !isOpen };

  return (
    <View {...closed} style={styles.drawer}>
      <StatusBar barStyle="light-content" />
      {isNeeded && (
        <FocusKeeper isActive={isOpen && HAS_KEYS}>
          <Menu {...props} isOpen={isOpen} />
        </FocusKeeper>
      )}
    </View>
  );
}

/** The start doesn't wait for the menu, but a finger can pull it out at any time. */
function useIsNeeded(isOpen: boolean): boolean {
  const [isNeeded, setIsNeeded] = useState(isOpen);
  if (isOpen && !isNeeded) setIsNeeded(true);

  useEffect(function drawAheadOfFinger() {
    if (Platform.OS === 'web') return undefined;
    const timer = setTimeout(() => setIsNeeded(true), DRAWN_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);

  return isNeeded;
}

function Menu({ isOpen, ...props }: DrawerContentComponentProps & { isOpen: boolean }) {
  const { top, bottom, left } = useSafeInsets();
  const [version] = useState(() => readAppIdentity().version);

  return (
    <View style={[styles.menu, { paddingTop: top, paddingLeft: left }]}>
      {!environmentIsProd() && <EnvironmentBanner />}
      <FirstStop isOpen={isOpen} name="Menu">
        <FadingLogo />
      </FirstStop>
      <PageScroll
        isWide
        testID="Header:HamburgerMenu:ScrollView"
        contentContainerStyle={{ paddingBottom: bottom }}
      >
        <View {...LIST_KEYS} role="menu">
          <DrawerNavigatorItems {...props} />
        </View>
        <DozaraText style={styles.version}>Version: {version}</DozaraText>
      </PageScroll>
    </View>
  );
}

/** Nobody should take a test system for the real one, or forget who they are signed in as. */
const EnvironmentBanner = memo(function EnvironmentBanner() {
  const user = useAppSelector(getCurrentUser);
  return (
    <View style={styles.banner}>
      <DozaraText style={styles.bannerText}>
        {`*** ${DozaraConfig.environment.toUpperCase()} ENV ***`}
      </DozaraText>
      <DozaraText numberOfLines={1} style={styles.bannerText}>
        {`${user?.FirstName ?? ''} ${user?.LastName ?? ''}`.trim()}
      </DozaraText>
    </View>
  );
});

const FadingLogo = memo(function FadingLogo() {
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(
    function fadeIn() {
      const useNativeDriver = Platform.OS !== 'web';
      const fade = Animated.timing(opacity, { toValue: 1, duration: FADE_MS, useNativeDriver });
      fade.start();
      return () => fade.stop();
    },
    [opacity],
  );

  return (
    <Animated.View style={[styles.logo, { opacity }]}>
      <DozaraLogo />
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  drawer: { flex: 1, backgroundColor: Colors.Blue },
  menu: { flex: 1 },
  banner: { paddingVertical: 6, paddingHorizontal: 12, backgroundColor: Colors.DarkBlue },
  bannerText: { color: Colors.White, fontSize: 13, textAlign: 'center' },
  logo: { height: 44, marginVertical: 16, marginHorizontal: 24 },
  version: { paddingVertical: 16, paddingHorizontal: 20, color: Colors.White, fontSize: 13 },
});
