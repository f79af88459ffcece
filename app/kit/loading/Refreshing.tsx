import { StyleSheet, View } from 'react-native';
import { Colors } from '../theme/colors';
import { ProgressBar } from './ProgressBar';

/** Over a list that is loaded again, small enough to read on meanwhile. */
export function Refreshing() {
  return (
    <View pointerEvents="none" style={styles.layer}>
      <View style={styles.disc}>
        <ProgressBar color={Colors.Blue} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', paddingTop: 44 },
  disc: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: Colors.White,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.28)',
  },
});
