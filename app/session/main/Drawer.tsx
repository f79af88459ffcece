import type { DrawerContentComponentProps } from '@react-navigation/drawer';
import { DozaraConfig, environmentIsProd } from 'app/foundation/config';
import { useAppSelector } from 'app/foundation/state';
import { Colors, DozaraLogo, DozaraText, testProperties, useSafeInsets } from 'app/kit';
import { readAppIdentity } from 'app/platform/device';
import { getCurrentUser } from 'app/session/users';
import { useEffect, useState } from 'react';
import { Animated, Platform, ScrollView, StatusBar, StyleSheet, View } from 'react-native';
import { DrawerNavigatorItems } from './DrawerNavigatorItems';

const FADE_MS = 500;

/** The side menu: the features that this person has in the selected company. */
export function Drawer(props: DrawerContentComponentProps) {
  const { top, bottom, left } = useSafeInsets();
  const [version] = useState(() => readAppIdentity().version);

  return (
    <View style={[styles.drawer, { paddingTop: top, paddingLeft: left }]}>
      <StatusBar barStyle="light-content" />
      {!environmentIsProd() && <EnvironmentBanner />}
      <FadingLogo />
      <ScrollView
        {...testProperties('Header:HamburgerMenu:ScrollView')}
        contentContainerStyle={{ paddingBottom: bottom }}
      >
        <DrawerNavigatorItems {...props} />
        <DozaraText style={styles.version}>Version: {version}</DozaraText>
      </ScrollView>
    </View>
  );
}

/** Nobody should take a test system for the real one, or forget who they are signed in as. */
function EnvironmentBanner() {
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
}

function FadingLogo() {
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
}

const styles = StyleSheet.create({
  drawer: { flex: 1, backgroundColor: Colors.Blue },
  banner: { paddingVertical: 6, paddingHorizontal: 12, backgroundColor: Colors.DarkBlue },
  bannerText: { color: Colors.White, fontSize: 13, textAlign: 'center' },
  logo: { height: 44, marginVertical: 16, marginHorizontal: 24 },
  version: { paddingVertical: 16, paddingHorizontal: 20, color: Colors.White, fontSize: 13 },
});
