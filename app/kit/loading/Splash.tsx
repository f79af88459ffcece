import { Colors } from 'app/kit/theme/colors';
import { useEffect, useState } from 'react';
import { Animated, Dimensions, Platform, StatusBar, StyleSheet, View } from 'react-native';
import { DozaraLogo } from './DozaraLogo';
import { ProgressBar } from './ProgressBar';

const FADE_IN_MS = 500;
const WIDE_WINDOW = 380;

/**
 * Stands in front of the app while it starts and while it is in the background. There it hides
 * patient data, so the blue is opaque from its first frame: only the logo and the spinner fade in.
 */
export function Splash() {
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(
    function fadeIn() {
      const animation = Animated.timing(opacity, {
        toValue: 1,
        duration: FADE_IN_MS,
        useNativeDriver: Platform.OS !== 'web',
      });
      animation.start();
      return () => animation.stop();
    },
    [opacity],
  );

  return (
    <View style={styles.screen}>
      <StatusBar barStyle="light-content" />
      <Animated.View style={[styles.fading, { opacity }]}>
        <View style={styles.logoArea}>
          <View style={styles.logo}>
            <DozaraLogo />
          </View>
        </View>
        <View style={styles.spinnerLayer}>
          <ProgressBar color={Colors.White} size={ProgressBar.Size.Large} />
        </View>
      </Animated.View>
    </View>
  );
}

Splash.navigationOptions = { headerShown: false };

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.Blue },
  fading: { flex: 1 },
  logoArea: { flex: 1, alignItems: 'center' },
  logo: {
    marginTop: 169,
    height: 80,
    width: Dimensions.get('window').width > WIDE_WINDOW ? 300 : 260,
  },
  spinnerLayer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
