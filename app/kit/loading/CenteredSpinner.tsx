import { type ColorValue, StyleSheet, View } from 'react-native';
import { Colors } from '../theme/colors';
import { ProgressBar } from './ProgressBar';

type CenteredSpinnerProps = { color?: ColorValue; backgroundColor?: ColorValue };

export function CenteredSpinner({ color, backgroundColor }: CenteredSpinnerProps) {
  return (
    <View style={[styles.area, { backgroundColor }]}>
      <ProgressBar color={color || Colors.Black} style={styles.spinner} />
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  spinner: { width: 48, height: 48, alignSelf: 'center' },
});
