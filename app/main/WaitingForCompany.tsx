import { CONNECTION_NOTICE_GONE_EVENT, useEventListener } from 'app/foundation/appEvents';
import { useThunkDispatch } from 'app/foundation/state';
import { BasicButton, Colors, HeardText, Splash, useSafeInsets } from 'app/kit';
import { askToSignOut } from 'app/session/entrance';
import { StyleSheet, View } from 'react-native';

interface WaitingForCompanyProps {
  hasFailed: boolean;
  onRetry: () => void;
}

export function WaitingForCompany({ hasFailed, onRetry }: WaitingForCompanyProps) {
  const dispatch = useThunkDispatch();
  const { bottom, top } = useSafeInsets();
  useEventListener(CONNECTION_NOTICE_GONE_EVENT, () => {
    if (hasFailed) onRetry();
  });
  if (!hasFailed) return <Splash />;

  return (
    <View style={[styles.page, { paddingBottom: bottom, paddingTop: top }]}>
      <HeardText kind="problem" style={styles.text}>
        An error has occurred.
      </HeardText>
      <BasicButton
        backgroundColor={Colors.Blue}
        onPress={onRetry}
        style={styles.button}
        textColor={Colors.White}
        title="Retry"
      />
      <BasicButton
        onPress={() => dispatch(askToSignOut())}
        style={styles.button}
        textColor={Colors.Blue}
        title="Sign Out"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    backgroundColor: Colors.White,
  },
  text: { marginBottom: 12, fontSize: 18 },
  button: { width: 200 },
});
