import { appTheme, Colors, HeardText, ProgressBar } from 'app/kit';
import { StyleSheet, View } from 'react-native';

/** Over a whole page, and under every finger, until it's known who gets the shift. */
export function CenteredConfirmSpinner({ label }: { label: string }) {
  return (
    <View style={styles.cover}>
      <View style={styles.box}>
        <ProgressBar color={PRIMARY} size={ProgressBar.Size.Large} style={styles.spinner} />
        <HeardText style={styles.label}>{label}</HeardText>
      </View>
    </View>
  );
}

const PRIMARY = appTheme.colors.strong.primary;

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  box: {
    alignItems: 'center',
    backgroundColor: Colors.White,
    borderColor: PRIMARY,
    borderRadius: 16,
    borderWidth: 1,
    gap: 8,
    padding: 20,
  },
  spinner: { width: 48, height: 48 },
  label: { color: PRIMARY, fontSize: 14 },
});
