import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DozaraIcon } from '../icons/DozaraIcon';
import type { IconName } from '../icons/glyphSource';
import { type IconSize, IconType } from '../icons/iconTypes';
import { ProgressBar } from '../loading/ProgressBar';
import { givesWay } from '../theme/givesWay';
import type { PaletteName } from '../theme/theme';
import { BUTTON_MARGIN } from './buttonShape';
import { type ButtonVariant, buttonLook, DISABLED_LOOK } from './buttonVariants';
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
  disabled?: boolean;
  /** While a request runs: no presses, and a spinner in place of the left icon. */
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
  disabled = false,
  isLoading = false,
  overrideStyle,
  testProperty,
}: StandardActionButtonProps) {
  const isDisabled = disabled || isLoading;
  const look = isDisabled
    ? DISABLED_LOOK
    : buttonLook(variant || 'solid', colorScheme || 'primary');

  return (
    <View style={[styles.container, isFullWidth && styles.fullWidth]}>
      <ThemedButton
        busy={isLoading}
        disabled={isDisabled}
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
        style={overrideStyle}
        testProperty={testProperty}
        title={title}
      />
    </View>
  );

  function renderLeftIcon() {
    if (isLoading) return <ProgressBar color={look.text} />;
    if (!leftIconName) return alternateLeftIcon;
    return (
      <View style={[styles.leftIcon, leftIconOverrideSize === 'xs' && styles.closeToTitle]}>
        <DozaraIcon
          iconName={leftIconName}
          iconSize={leftIconOverrideSize}
          iconType={iconAs}
          overrideColor={look.text}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  container: { padding: BUTTON_MARGIN },
  fullWidth: { width: '100%' },
  /** Its margins give way before a word of the title breaks. */
  leftIcon: { ...givesWay, minWidth: 20, flexBasis: 30, alignItems: 'center' },
  closeToTitle: { marginRight: -14 },
  rightIcon: { paddingLeft: 3, paddingTop: 1 },
});
