import { useOverdueWait } from 'app/foundation/patience';
import { StyleSheet, View } from 'react-native';
import { BasicButton } from '../buttons/BasicButton';
import { HeardText } from '../text/HeardText';
import { Colors } from '../theme/colors';

/** What is going on, once that takes long, and a way to do something about it. On blue pages. */
export function OverdueNotice() {
  const wait = useOverdueWait();
  if (!wait) return null;
  return (
    <View style={styles.notice}>
      <HeardText kind="problem" style={styles.text}>
        Dozara is taking longer than usual to answer.
      </HeardText>
      {wait.tryAgain && (
        <BasicButton onPress={wait.tryAgain} style={styles.tryAgain} title="Retry" />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: 16, padding: 16 },
  text: { color: Colors.White, fontSize: 16, lineHeight: 22, textAlign: 'center' },
  tryAgain: { minWidth: 160 },
});
