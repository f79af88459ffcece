import type { ReactNode } from 'react';
import { Platform, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { PRESS_WINDOW_MS, usePressWindow } from '../buttons/usePressWindow';
import { DozaraIcon } from '../icons/DozaraIcon';
import type { IconName } from '../icons/glyphSource';
import { type IconColorType, type IconSize, type IconStyle, IconType } from '../icons/iconTypes';
import { Pressable } from '../taps/Pressable';
import { DozaraText } from '../text/DozaraText';
import { Colors } from '../theme/colors';
import { identifiedBy } from '../theme/identifiedBy';
import { MIN_TOUCH_SIZE } from '../theme/uiConstants';
import { useRouteAction } from './useRouteAction';

export type HeaderMenuButtonProps = {
  /** When given, no action is sent. */
  onPress?: () => void;
  /** The name of the action that the screen receives through `useNavEvents`. */
  triggerEventName?: string;
  /** Asked at the moment of the press; its result travels with the action. */
  triggerEventArgs?: () => unknown;
  /** A press acts only after this much time without any press. */
  debounceDuration?: number;
  iconName?: IconName;
  /** A drawing of one's own in its place. */
  icon?: ReactNode;
  iconType?: IconType;
  size?: IconSize;
  color?: IconColorType | (string & {});
  fa5Style?: IconStyle;
  /** Elsewhere than on iOS only "Cancel" and "Submit" show, unless `allowApplyText` is set. */
  iconLabelLeft?: string;
  allowApplyText?: boolean;
  /** Shown on iOS only. */
  iconLabelRight?: string;
  /** What the picture means, spoken where no word stands beside it. */
  accessibilityLabel?: string;
  containerStyle?: StyleProp<ViewStyle>;
  testProperty?: string;
};

const DEFAULT_ICON_SIZE = '24px';
const LABELS_SHOWN_EVERYWHERE = ['Cancel', 'Submit'];

export function HeaderMenuButton({
  onPress,
  triggerEventName,
  triggerEventArgs,
  debounceDuration = PRESS_WINDOW_MS,
  iconName,
  icon,
  iconType = IconType.FontAwesome5,
  size,
  color = Colors.White,
  fa5Style,
  iconLabelLeft = '',
  allowApplyText = false,
  iconLabelRight = '',
  accessibilityLabel = iconLabelLeft || iconLabelRight,
  containerStyle = styles.container,
  testProperty,
}: HeaderMenuButtonProps) {
  const isIos = Platform.OS === 'ios';
  const sendAction = useRouteAction('HeaderMenuButton');
  const press = usePressWindow(() => {
    if (onPress) onPress();
    else if (triggerEventName) sendAction(triggerEventName, triggerEventArgs);
  }, debounceDuration);
  const isLeftLabelShown =
    isIos || allowApplyText || LABELS_SHOWN_EVERYWHERE.includes(iconLabelLeft);

  return (
    <Pressable
      {...identifiedBy(testProperty ?? (iconLabelLeft || iconLabelRight || iconName))}
      {...(accessibilityLabel && { accessibilityLabel })}
      accessibilityRole="button"
      onPress={() => press()}
      style={({ pressed }) => [styles.touchArea, containerStyle, pressed && styles.pressed]}
    >
      {iconLabelLeft !== '' && isLeftLabelShown && (
        <DozaraText style={[styles.label, { color }]}>{iconLabelLeft}</DozaraText>
      )}
      {iconName ? (
        <DozaraIcon
          fa5Style={fa5Style}
          iconColor={color as IconColorType}
          iconName={iconName}
          iconSize={size || DEFAULT_ICON_SIZE}
          iconType={iconType || IconType.Material}
        />
      ) : null}
      {icon}
      {iconLabelRight !== '' && isIos && (
        <DozaraText style={[styles.label, { color }]}>{iconLabelRight}</DozaraText>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  touchArea: {
    minWidth: MIN_TOUCH_SIZE,
    minHeight: MIN_TOUCH_SIZE,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  /** Inside the touch area, so that it is large without pushing the next button away. */
  container: { paddingLeft: 8, paddingRight: 6 },
  pressed: { opacity: 0.4 },
  label: { fontSize: 17 },
});
