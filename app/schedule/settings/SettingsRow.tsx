import {
  appTheme,
  DozaraIcon,
  DozaraText,
  FontAwesome5ProIconNames,
  IconColorType,
  IconStyle,
  IconType,
} from 'app/kit';
import { Pressable, StyleSheet } from 'react-native';

type SettingsRowProps = {
  title: string;
  /** What is chosen now. */
  value?: string;
  /** The arrow points to another page, or down to a sheet. */
  opens: 'page' | 'sheet';
  isDisabled?: boolean;
  onPress: () => void;
};

export function SettingsRow({ title, value, opens, isDisabled, onPress }: SettingsRowProps) {
  return (
    <Pressable
      accessibilityRole="button"
      disabled={isDisabled}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <DozaraIcon
        fa5Style={IconStyle.Light}
        iconColor={isDisabled ? IconColorType.DISABLED : IconColorType.PRIMARY}
        iconName={FontAwesome5ProIconNames.CalendarAlt}
        iconSize="sm"
        iconType={IconType.FontAwesome5Pro}
      />
      <DozaraText style={[styles.title, isDisabled && styles.disabled]}>{title}</DozaraText>
      <DozaraText numberOfLines={2} style={styles.value}>
        {value}
      </DozaraText>
      <DozaraIcon
        iconColor={isDisabled ? IconColorType.DISABLED : IconColorType.GRAY}
        iconName={FontAwesome5ProIconNames[opens === 'page' ? 'ArrowRight' : 'ArrowDown']}
        iconSize="12px"
        iconType={IconType.FontAwesome5Pro}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 6,
    backgroundColor: appTheme.colors.white,
  },
  pressed: { backgroundColor: appTheme.colors.coolGray[50] },
  title: { flexGrow: 1, flexShrink: 1, color: appTheme.colors.darkText, fontSize: 16 },
  disabled: { color: appTheme.colors.coolGray[500] },
  value: {
    flexShrink: 1,
    maxWidth: '45%',
    color: appTheme.colors.coolGray[600],
    fontSize: 16,
    textAlign: 'right',
  },
});
