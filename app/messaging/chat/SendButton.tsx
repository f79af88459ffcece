import {
  DozaraIcon,
  FontAwesomeIconNames,
  IconButton,
  IconColorType,
  IconStyle,
  IconType,
  MIN_TOUCH_SIZE,
  ProgressBar,
} from 'app/kit';
import { StyleSheet, View } from 'react-native';

interface SendButtonProps {
  isEnabled: boolean;
  isBusy: boolean;
  onPress: () => void;
}

export function SendButton({ isEnabled, isBusy, onPress }: SendButtonProps) {
  if (isBusy) {
    return (
      <View style={styles.button}>
        <ProgressBar />
      </View>
    );
  }
  return (
    <IconButton disabled={!isEnabled} hitSlop={10} name="Send" onPress={onPress}>
      <DozaraIcon
        fa5Style={IconStyle.Solid}
        iconColor={isEnabled ? IconColorType.PRIMARY : IconColorType.DISABLED}
        iconName={FontAwesomeIconNames.SendMessage}
        iconSize={6}
        iconType={IconType.FontAwesome5Pro}
      />
    </IconButton>
  );
}

const styles = StyleSheet.create({
  button: {
    width: MIN_TOUCH_SIZE,
    height: MIN_TOUCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
