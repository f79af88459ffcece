import type { ReactElement, ReactNode } from 'react';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';
import { DozaraIcon } from '../icons/DozaraIcon';
import { IconType } from '../icons/iconTypes';
import { PhoneWindow } from '../modals/PhoneWindow';
import { Sheet } from '../modals/Sheet';
import { Pressable } from '../taps/Pressable';
import { DozaraText } from '../text/DozaraText';
import { appTheme } from '../theme/theme';
import { MIN_TOUCH_SIZE } from '../theme/uiConstants';
import { choiceProps } from './checks/choiceProps';

export type ActionSheetOption = {
  label: string;
  /** Drawn in place of the label. */
  customLabel?: () => ReactElement;
  /** Follows the label, in italics. */
  helperText?: string;
  icon?: ReactElement;
  isSelected?: boolean;
};

type DozaraActionSheetProps<Option extends ActionSheetOption> = {
  isOpen: boolean;
  onClose: () => void;
  title?: string;
  options: readonly Option[];
  /** The sheet closes by itself afterwards. */
  onPressItem: (option: Option) => void;
  /** The check mark of the current choice stands at the end of its line, and no icons are drawn. */
  includeEndIcon?: boolean;
  /** Labels follow closer upon their icons. */
  reduceMargin?: boolean;
  /** Dims what lies behind the sheet, on iOS. */
  showBackground?: boolean;
  /** Above the choices: that they are on their way, or why there are none. */
  children?: ReactNode;
};

/** Choices that slide up from the bottom of the screen. */
export function DozaraActionSheet<Option extends ActionSheetOption>({
  isOpen,
  onClose,
  title,
  options,
  onPressItem,
  includeEndIcon = false,
  reduceMargin = false,
  showBackground = false,
  children,
}: DozaraActionSheetProps<Option>) {
  return (
    <PhoneWindow
      animationType="slide"
      isVisible={isOpen}
      name={title ?? 'Choices'}
      onRequestClose={onClose}
    >
      <View style={styles.frame}>
        <Pressable
          accessible={false}
          onPress={onClose}
          style={[
            StyleSheet.absoluteFill,
            showBackground && Platform.OS === 'ios' && styles.dimmed,
          ]}
        />
        <Sheet onCancel={onClose}>
          {title && (
            <DozaraText accessibilityRole="header" style={styles.title}>
              {title}
            </DozaraText>
          )}
          {children}
          <ScrollView style={styles.options}>
            {options.map((option, position) => (
              <Pressable
                {...choiceProps(option.isSelected)}
                key={position}
                onPress={() => {
                  onPressItem(option);
                  onClose();
                }}
                style={({ pressed }) => [
                  styles.option,
                  { gap: reduceMargin ? 12 : 20 },
                  pressed && styles.pressed,
                ]}
              >
                {!includeEndIcon && (
                  <View style={styles.mark}>{option.icon ?? (option.isSelected && <Check />)}</View>
                )}
                {option.customLabel?.() ?? <Label {...option} />}
                {includeEndIcon && (
                  <View style={styles.mark}>{option.isSelected && <Check />}</View>
                )}
              </Pressable>
            ))}
          </ScrollView>
        </Sheet>
      </View>
    </PhoneWindow>
  );
}

function Label({ label, helperText }: ActionSheetOption) {
  return (
    <DozaraText style={styles.label}>
      {label}
      {helperText && <DozaraText style={styles.helper}> {helperText}</DozaraText>}
    </DozaraText>
  );
}

function Check() {
  return (
    <DozaraIcon
      iconName="check"
      iconSize="20px"
      iconType={IconType.Material}
      overrideColor={appTheme.colors.muted[500]}
    />
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  dimmed: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  title: {
    paddingHorizontal: 15,
    paddingBottom: 4,
    color: appTheme.colors.muted[500],
    fontSize: 14,
  },
  options: { flexGrow: 0 },
  option: {
    minHeight: MIN_TOUCH_SIZE + 6,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 15,
    paddingVertical: 8,
  },
  pressed: { backgroundColor: appTheme.colors.muted[100] },
  mark: { width: 22, alignItems: 'center' },
  label: { flex: 1, color: appTheme.colors.darkText, fontSize: 17 },
  helper: { color: appTheme.colors.muted[500], fontStyle: 'italic' },
});
