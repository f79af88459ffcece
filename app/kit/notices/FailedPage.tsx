import { BasicButton } from 'app/kit/buttons/BasicButton';
import { DozaraText } from 'app/kit/text/DozaraText';
import { Colors } from 'app/kit/theme/colors';
import { StyleSheet, View } from 'react-native';

type FailedPageProps = {
  message: string;
  onRetry: () => void;
  /** For what can't be had by another try, and leads elsewhere. */
  buttonTitle?: string;
};

/** Stands where something would be that could not be loaded. */
export function FailedPage({ message, onRetry, buttonTitle = 'Retry' }: FailedPageProps) {
  return (
    <View style={styles.page}>
      <DozaraText accessibilityRole="alert" style={styles.message}>
        {message}
      </DozaraText>
      <BasicButton
        backgroundColor={Colors.Blue}
        onPress={onRetry}
        style={styles.button}
        textColor={Colors.White}
        title={buttonTitle}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20, padding: 24 },
  message: { maxWidth: 320, fontSize: 16, lineHeight: 22, textAlign: 'center' },
  button: { minWidth: 96 },
});
