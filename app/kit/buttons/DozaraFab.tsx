import { StyleSheet } from 'react-native';
import { DozaraIcon } from '../icons/DozaraIcon';
import type { IconName } from '../icons/glyphSource';
import { IconColorType, type IconSize, type IconType } from '../icons/iconTypes';
import { Pressable } from '../taps/Pressable';
import { ColorScheme, type PaletteName } from '../theme/theme';
import { Bar } from '../toasts/Bar';
import { buttonLook } from './buttonVariants';

export const FabSize = { Small: 'sm', Medium: 'md' } as const;
export type FabSize = (typeof FabSize)[keyof typeof FabSize];

type DozaraFabProps = {
  /** The spoken name: an icon alone says nothing. */
  accessibilityLabel: string;
  iconName: IconName;
  iconType?: IconType;
  onPress?: () => void;
  colorScheme?: PaletteName;
  size?: FabSize;
};

/** At the end of a page, over its list. */
export function DozaraFab({
  accessibilityLabel,
  iconName,
  iconType,
  onPress,
  colorScheme = ColorScheme.Primary,
  size,
}: DozaraFabProps) {
  const look = buttonLook('solid', colorScheme);
  return (
    <Bar style={styles.placement}>
      <Pressable
        accessibilityLabel={accessibilityLabel}
        accessibilityRole="button"
        onPress={() => onPress?.()}
        style={({ pressed }) => [
          styles.button,
          size === FabSize.Medium && styles.medium,
          { backgroundColor: look.background },
          pressed && styles.pressed,
        ]}
      >
        <DozaraIcon
          iconColor={IconColorType.LIGHT}
          iconName={iconName}
          iconSize={relativeIconSize(size)}
          iconType={iconType}
        />
      </Pressable>
    </Bar>
  );
}

export function relativeIconSize(buttonSize: FabSize = FabSize.Medium): IconSize {
  switch (buttonSize) {
    case FabSize.Small:
      return '3rem';
    case FabSize.Medium:
      return '4rem';
    default:
      throw new Error(`Could not get relative icon size for button size ${buttonSize}`);
  }
}

const styles = StyleSheet.create({
  // The room below it belongs to what messages keep clear of.
  placement: {
    position: 'absolute',
    right: 16,
    bottom: 0,
    paddingBottom: 16,
    pointerEvents: 'box-none',
  },
  button: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.3)',
  },
  pressed: { opacity: 0.8 },
  medium: { width: 64, height: 64, borderRadius: 32 },
});
