import { memo, useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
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
export const SplashLogo = memo(function SplashLogo() {
  const { width } = useWindowDimensions();
  useEffect(function keepPlace() {
    logosInPlace += 1;
    return () => {
      logosInPlace -= 1;
      lastSeenAt = Date.now();
    };
  }, []);

  return (
    <View style={width > WIDE_WINDOW ? styles.wide : styles.narrow}>
      <DozaraLogo />
    </View>
  );
});

const styles = StyleSheet.create({
  wide: { height: 80, width: 300 },
  narrow: { height: 80, width: 260 },
});
