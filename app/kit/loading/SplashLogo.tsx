import { useEffect } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import { DozaraLogo } from './DozaraLogo';

const WIDE_WINDOW = 380;
const HANDOVER_MS = 300;

/** How far below the top of the window it stands on every page of a start. */
export const SPLASH_LOGO_TOP = 169;

let logosInPlace = 0;
let lastSeenAt = 0;

/** Whether the page before had it, too: then it stays, and doesn't fade in once more. */
export function isLogoInPlace(): boolean {
  return logosInPlace > 0 || Date.now() - lastSeenAt < HANDOVER_MS;
}

/** The logo of the pages that follow one another while the app starts. */
export function SplashLogo() {
  useEffect(function keepPlace() {
    logosInPlace += 1;
    return () => {
      logosInPlace -= 1;
      lastSeenAt = Date.now();
    };
  }, []);

  return (
    <View style={styles.logo}>
      <DozaraLogo />
    </View>
  );
}

const styles = StyleSheet.create({
  logo: { height: 80, width: Dimensions.get('window').width > WIDE_WINDOW ? 300 : 260 },
});
