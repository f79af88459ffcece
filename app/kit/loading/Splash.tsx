import { Colors } from 'app/kit/theme/colors';
import { StatusBar, StyleSheet, View } from 'react-native';
import { ProgressBar } from './ProgressBar';

/** Stands in front of the app while it starts and while it is in the background. */
export function Splash() {
  return (
    <View style={styles.screen}>
      <StatusBar barStyle="light-content" />
      <ProgressBar color={Colors.White} size={ProgressBar.Size.Large} />
    </View>
  );
}

Splash.navigationOptions = { headerShown: false };

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.Blue, alignItems: 'center', justifyContent: 'center' },
});
