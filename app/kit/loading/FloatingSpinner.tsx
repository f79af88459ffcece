import { StyleSheet, View } from 'react-native';
import { DozaraText } from '../text/DozaraText';
import { Colors } from '../theme/colors';
import { ProgressBar } from './ProgressBar';

type FloatingSpinnerProps = { isVisible: boolean; title?: string };

export function FloatingSpinner({ isVisible, title }: FloatingSpinnerProps) {
  if (!isVisible) return null;
  return (
    <View style={styles.layer}>
      <View style={styles.box}>
        <ProgressBar color={Colors.Black} style={styles.spinner} />
        {title ? <DozaraText>{title}</DozaraText> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    zIndex: 2,
    // biome-ignore lint/plugin/noPercentPositions: a page has its height from the screen
    top: '20%',
    width: '100%',
    height: '100%',
    alignItems: 'center',
  },
  box: {
    width: 100,
    height: 100,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: Colors.MediumLightGrey,
    backgroundColor: '#eeee',
    alignItems: 'center',
    justifyContent: 'center',
  },
  spinner: { padding: 10 },
});
