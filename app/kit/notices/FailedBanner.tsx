import { BasicButton } from 'app/kit/buttons/BasicButton';
import { DozaraText } from 'app/kit/text/DozaraText';
import { Colors } from 'app/kit/theme/colors';
import { StyleSheet, View } from 'react-native';

type FailedBannerProps = { message: string; onRetry: () => void };

/** Above something that is there, but old or not complete because a load failed. */
export function FailedBanner({ message, onRetry }: FailedBannerProps) {
  return (
    <View style={styles.banner}>
      <DozaraText accessibilityRole="alert" style={styles.message}>
        {message}
      </DozaraText>
      <BasicButton
        backgroundColor={Colors.Blue}
        onPress={onRetry}
        style={styles.button}
        textColor={Colors.White}
        title="Retry"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    backgroundColor: Colors.WarningYellow,
  },
  message: { flex: 1, fontSize: 14, lineHeight: 19 },
  button: { minWidth: 96 },
});
