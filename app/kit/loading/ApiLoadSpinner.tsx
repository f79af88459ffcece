import { StatusBar, StyleSheet, View } from 'react-native';
import { appTheme } from '../theme/theme';
import { ProgressBar } from './ProgressBar';

type ApiLoadSpinnerProps = { backgroundColorOverride?: string };

export function ApiLoadSpinner({ backgroundColorOverride }: ApiLoadSpinnerProps) {
  return (
    <View style={styles.area}>
      <StatusBar barStyle="light-content" />
      <View
        style={[
          styles.area,
          styles.centered,
          { backgroundColor: backgroundColorOverride ?? appTheme.colors.warmGray[100] },
        ]}
      >
        <ProgressBar color={appTheme.colors.black} style={styles.spinner} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flexGrow: 1 },
  centered: { alignItems: 'center', justifyContent: 'center' },
  spinner: { flexGrow: 1, width: 48, height: 48, alignSelf: 'center' },
});
