import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DozaraIcon } from '../icons/DozaraIcon';
import type { IconName } from '../icons/glyphSource';
import { type IconSize, IconType } from '../icons/iconTypes';
import { givesWay } from '../theme/givesWay';
import type { PaletteName } from '../theme/theme';
import { BUTTON_MARGIN } from './buttonShape';
import { BUSY_LOOK, type ButtonVariant, buttonLook, DISABLED_LOOK } from './buttonVariants';
import { ThemedButton } from './ThemedButton';

type StandardActionButtonProps = {
  title?: string;
  onPress?: () => void;
  leftIconName?: IconName;
  leftIconOverrideSize?: IconSize;
  /** Stands at the left when there is no `leftIconName`. */
  alternateLeftIcon?: ReactNode;
  rightIconName?: IconName;
  /** The family of both icons. */
  iconAs?: IconType;
  variant?: ButtonVariant | '';
  colorScheme?: PaletteName | '';
  isCentered?: boolean;
  isFullWidth?: boolean;
  /** As high as the one beside it, whose title may take two lines. */
  isFullHeight?: boolean;
  disabled?: boolean;
  /** While a request runs: no presses, and a spinner beside the title, in place of a left icon. */
  isLoading?: boolean;
  overrideStyle?: StyleProp<ViewStyle>;
  testProperty?: string;
};

export function StandardActionButton({
  title,
  onPress,
  leftIconName,
  leftIconOverrideSize = 'sm',
  alternateLeftIcon,
  rightIconName,
  iconAs = IconType.FontAwesome5Pro,
  variant,
  colorScheme,
  isCentered = false,
  isFullWidth = false,
  isFullHeight = false,
  disabled = false,
  isLoading = false,
  overrideStyle,
  testProperty,
}: StandardActionButtonProps) {
  const look = chooseLook();

  return (
    <View
      style={[styles.container, isFullWidth && styles.fullWidth, isFullHeight && styles.fullHeight]}
    >
      <ThemedButton
        busy={isLoading}
        disabled={disabled || isLoading}
        isCentered={isCentered}
        leftIcon={renderLeftIcon()}
        look={look}
        onPress={onPress}
        rightIcon={
          rightIconName && (
            <View style={styles.rightIcon}>
              <DozaraIcon
                iconName={rightIconName}
                iconSize="xs"
                iconType={iconAs}
                overrideColor={look.text}
              />
            </View>
          )
        }
        style={[isFullHeight && styles.fullHeight, overrideStyle]}
        testProperty={testProperty}
        title={title}
      />
    </View>
  );

  function chooseLook() {
    if (isLoading) return BUSY_LOOK;
    if (disabled) return DISABLED_LOOK;
    return buttonLook(variant || 'solid', colorScheme || 'primary');
  }

  function renderLeftIcon() {
    const icon = leftIconName ? (
      <DozaraIcon
        iconName={leftIconName}
        iconSize={leftIconOverrideSize}
        iconType={iconAs}
        overrideColor={look.text}
      />
    ) : (
      alternateLeftIcon
    );
    if (!icon) return null;
    const column = [styles.column, leftIconOverrideSize === 'xs' && styles.closeToTitle];
    return <View style={[!isCentered && column, isLoading && styles.hidden]}>{icon}</View>;
  }
}

const styles = StyleSheet.create({
  container: { padding: BUTTON_MARGIN },
  fullWidth: { width: '100%' },
  fullHeight: { flexGrow: 1 },
  /** So that the titles of buttons below each other begin at one line. Gives way before a word of them breaks. */
  column: { ...givesWay, minWidth: 20, flexBasis: 30, alignItems: 'center' },
  closeToTitle: { marginRight: -14 },
  /** The spinner stands there, and the title stays where it is. */
  hidden: { opacity: 0 },
  rightIcon: { paddingLeft: 3, paddingTop: 1 },
});
