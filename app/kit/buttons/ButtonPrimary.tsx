import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DozaraIcon } from '../icons/DozaraIcon';
import type { IconName } from '../icons/glyphSource';
import { IconType } from '../icons/iconTypes';
import { DozaraText } from '../text/DozaraText';
import { Colors } from '../theme/colors';
import { appTheme } from '../theme/theme';
import { MIN_TOUCH_SIZE } from '../theme/uiConstants';
import { buttonAndInputStyles } from './buttonAndInputStyles';
import { TouchButton } from './TouchButton';
import { usePressWindow } from './usePressWindow';

type ButtonPrimaryProps = {
  text: string;
  onPress?: () => void;
  color?: string;
  style?: StyleProp<ViewStyle>;
  badge?: string | number;
  iconRight?: IconName;
  testProperty?: string;
};

export function ButtonPrimary({
  text,
  onPress,
  color,
  style,
  badge,
  iconRight,
  testProperty,
}: ButtonPrimaryProps) {
  const guardedPress = usePressWindow(onPress);
  return (
    <TouchButton
      testID={testProperty}
      onPress={() => guardedPress()}
      style={[
        buttonAndInputStyles.buttonPrimary,
        styles.button,
        style,
        { backgroundColor: color || appTheme.colors.strong.success },
      ]}
    >
      <DozaraText style={[buttonAndInputStyles.buttonText, styles.text]}>{text}</DozaraText>
      {badge ? (
        <View style={styles.badge}>
          <DozaraText style={styles.badgeText}>{badge}</DozaraText>
        </View>
      ) : null}
      {iconRight ? (
        <DozaraIcon
          iconName={iconRight}
          iconSize="22px"
          iconType={IconType.FontAwesome5}
          overrideStyle={buttonAndInputStyles.buttonPrimaryIcon}
        />
      ) : null}
    </TouchButton>
  );
}

const styles = StyleSheet.create({
  /** Its width is that of the window at the start: a tablet may have been turned since. */
  button: { maxWidth: '100%', minHeight: MIN_TOUCH_SIZE, alignItems: 'center' },
  text: {
    flexShrink: 1,
    paddingRight: 24,
    fontWeight: '600',
  },
  badge: {
    position: 'absolute',
    right: 35,
    height: 22,
    paddingHorizontal: 8,
    borderRadius: 10,
    backgroundColor: appTheme.colors.strong.danger,
    alignItems: 'center',
    justifyContent: 'center',
  },
  badgeText: { fontSize: 16, color: Colors.White },
});
