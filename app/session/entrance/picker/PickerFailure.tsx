import { CONNECTION_NOTICE_GONE_EVENT, useEventListener } from 'app/foundation/appEvents';
import { BasicButton, Colors, DozaraText, useHeard } from 'app/kit';
import { describeError } from 'app/session/server';
import { StyleSheet, View } from 'react-native';

interface PickerFailureProps {
  title: string;
  error?: unknown;
  onTryAgain: () => void;
}

export function PickerFailure({ title, error, onTryAgain }: PickerFailureProps) {
  useEventListener(CONNECTION_NOTICE_GONE_EVENT, onTryAgain);
  const reason = describeError(error);
  const heard = useHeard('problem', title, reason);
  return (
    <View {...heard} style={styles.failure}>
      <DozaraText style={styles.title}>{title}</DozaraText>
      <DozaraText style={styles.reason}>{reason}</DozaraText>
      <BasicButton
        backgroundColor={Colors.White}
        onPress={onTryAgain}
        style={styles.tryAgain}
        textColor={Colors.DarkBlue}
        title="Retry"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  failure: { gap: 8, margin: 16, padding: 16, borderRadius: 6, backgroundColor: Colors.DarkBlue },
  title: { color: Colors.White, fontSize: 16, fontWeight: '600' },
  reason: { color: Colors.White, fontSize: 15, lineHeight: 21 },
  tryAgain: { marginTop: 4 },
});
