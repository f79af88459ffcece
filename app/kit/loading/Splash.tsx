import { useEffect, useState } from 'react';
import { Animated, Platform, StatusBar, StyleSheet, View } from 'react-native';
import { Colors } from '../theme/colors';
import { OverdueNotice } from './OverdueNotice';
import { ProgressBar } from './ProgressBar';
import { isLogoInPlace, SPLASH_LOGO_TOP, SplashLogo } from './SplashLogo';

const FADE_IN_MS = 500;

/**
 * Stands in front of the app while it starts and while it is in the background. There it hides
 * patient data, so the blue is opaque from its first frame: only the logo and the spinner fade in.
 */
export function Splash() {
  const [isThere] = useState(isLogoInPlace);
  const [opacity] = useState(() => new Animated.Value(isThere ? 1 : 0));

  useEffect(
    function fadeIn() {
      if (isThere) return undefined;
      const animation = Animated.timing(opacity, {
        toValue: 1,
        duration: FADE_IN_MS,
        useNativeDriver: Platform.OS !== 'web',
      });
      animation.start();
      return () => animation.stop();
    },
    [isThere, opacity],
  );

  return (
    <View style={styles.screen}>
      <StatusBar barStyle="light-content" />
      <Animated.View style={[styles.fading, { opacity }]}>
        <View style={styles.logoArea}>
          <SplashLogo />
        </View>
        <View style={styles.spinnerLayer}>
          <ProgressBar color={Colors.White} size={ProgressBar.Size.Large} />
        </View>
        <View style={styles.notice}>
          <OverdueNotice />
        </View>
      </Animated.View>
    </View>
  );
}

Splash.navigationOptions = { headerShown: false };

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.Blue },
  fading: { flex: 1 },
  logoArea: { flex: 1, alignItems: 'center', paddingTop: SPLASH_LOGO_TOP },
  // biome-ignore lint/plugin/noPercentPositions: it covers the whole screen
  notice: { position: 'absolute', top: '60%', right: 0, left: 0 },
  spinnerLayer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
