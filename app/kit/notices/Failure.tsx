import { CONNECTION_NOTICE_GONE_EVENT, useEventListener } from 'app/foundation/appEvents';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { BasicButton } from '../buttons/BasicButton';
import { HeardText } from '../text/HeardText';
import { Colors } from '../theme/colors';
import { Bar } from '../toasts/Bar';

export type FailureProps = { message: string; onRetry: () => void };

type FailureWithLook = FailureProps & {
  /** In place of "Retry", for another way on. */
  buttonTitle?: string;
  style: StyleProp<ViewStyle>;
  messageStyle: StyleProp<TextStyle>;
};

/** What went wrong, and the way on. Nobody has to press "Retry" who has got their connection back. */
export function Failure({ message, onRetry, buttonTitle, style, messageStyle }: FailureWithLook) {
  useEventListener(CONNECTION_NOTICE_GONE_EVENT, function retryOnceConnected() {
    if (!buttonTitle) onRetry();
  });
  return (
    <View style={style}>
      <HeardText kind="problem" style={messageStyle}>
        {message}
      </HeardText>
      <Bar>
        <BasicButton
          backgroundColor={Colors.Blue}
          onPress={onRetry}
          style={styles.button}
          textColor={Colors.White}
          title={buttonTitle ?? 'Retry'}
        />
      </Bar>
    </View>
  );
}

const styles = StyleSheet.create({ button: { minWidth: 96 } });
