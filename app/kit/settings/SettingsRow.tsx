import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DozaraIcon } from '../icons/DozaraIcon';
import type { IconName } from '../icons/glyphSource';
import { FontAwesome5ProIconNames } from '../icons/iconNames';
import { IconColorType, IconStyle, IconType } from '../icons/iconTypes';
import { Pressable } from '../taps/Pressable';
import { DozaraText } from '../text/DozaraText';
import { SAID_BY_CONTROL } from '../text/saidByControl';
import { appTheme } from '../theme/theme';

type SettingsRowProps = {
  iconName: IconName;
  title: string;
  subtitle?: string;
  /** What is chosen now. */
  value?: string;
  /** The arrow points to another page, or down to a sheet. */
  opens?: 'page' | 'sheet';
  isDisabled?: boolean;
  onPress?: () => void;
  /** A switch at the end of the row, whose label is the title. */
  children?: ReactNode;
};

export function SettingsRow({
  iconName,
  title,
  subtitle,
  value,
  opens,
  isDisabled,
  onPress,
  children,
}: SettingsRowProps) {
  const content = (
    <>
      <View style={styles.icon}>
        <DozaraIcon
          fa5Style={IconStyle.Light}
          iconColor={isDisabled ? IconColorType.DISABLED : IconColorType.PRIMARY}
          iconName={iconName}
          iconSize="sm"
          iconType={IconType.FontAwesome5Pro}
        />
      </View>
      <View style={styles.texts}>
        <View style={styles.titles}>
          <DozaraText
            {...(children !== undefined && SAID_BY_CONTROL)}
            style={[styles.title, isDisabled && styles.disabled]}
          >
            {title}
          </DozaraText>
          {subtitle && <DozaraText style={styles.subtitle}>{subtitle}</DozaraText>}
        </View>
        {value !== undefined && <DozaraText style={styles.value}>{value}</DozaraText>}
      </View>
      {children}
      {opens && (
        <DozaraIcon
          iconColor={isDisabled ? IconColorType.DISABLED : IconColorType.GRAY}
          iconName={FontAwesome5ProIconNames[opens === 'page' ? 'ArrowRight' : 'ArrowDown']}
          iconSize="12px"
          iconType={IconType.FontAwesome5Pro}
        />
      )}
    </>
  );
  // A pressable that does nothing would tell a screen reader that the switch in it is disabled.
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <Pressable
      accessibilityRole="button"
      disabled={isDisabled}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      {content}
    </Pressable>
  );
}

const { coolGray, darkText, white } = appTheme.colors;

const styles = StyleSheet.create({
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 6,
    backgroundColor: white,
  },
  pressed: { backgroundColor: coolGray[50] },
  /** Not every icon is as wide as the others; the titles still stand in one line. */
  icon: { width: 22, alignItems: 'center' },
  /** A value that has no room beside the title goes below it: neither is broken for the other. */
  texts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12 },
  titles: { flexGrow: 1, flexShrink: 1 },
  title: { color: darkText, fontSize: 16 },
  subtitle: { color: coolGray[600], fontSize: 14, fontStyle: 'italic' },
  disabled: { color: coolGray[500] },
  value: {
    flexShrink: 1,
    color: coolGray[600],
    fontSize: 16,
  },
});
