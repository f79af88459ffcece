import {
  Colors,
  DozaraIcon,
  DozaraText,
  getIconComponentFromType,
  type IconName,
  IconStyle,
  IconType,
} from 'app/kit';
import { StyleSheet, View } from 'react-native';
import { fixupWebIconName } from '../fixupWebIconName';
import type { DailyLine } from './dailySchedule';

type StaffPillProps = { name: string; line: DailyLine };

/** Somebody of a case's team, and what as. */
export function StaffPill({ name, line: { roleIcon, roleAbbreviation } }: StaffPillProps) {
  const iconName = roleIcon && fixupWebIconName(roleIcon);
  return (
    <View style={styles.pill}>
      {iconName && isDrawable(iconName) ? (
        <DozaraIcon
          fa5Style={IconStyle.Solid}
          iconName={iconName as IconName}
          iconSize={3}
          iconType={IconType.FontAwesome5Pro}
          overrideColor={Colors.Black}
        />
      ) : (
        roleAbbreviation && (
          <DozaraText style={[styles.text, styles.role]}>{roleAbbreviation}:</DozaraText>
        )
      )}
      <DozaraText style={styles.text}>{name}</DozaraText>
    </View>
  );
}

/** Companies choose their roles' icons, and the app has only some. */
const isDrawable = (iconName: string) =>
  getIconComponentFromType(IconType.FontAwesome5Pro)(iconName) !== undefined;

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    maxWidth: '100%',
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderWidth: 1,
    borderColor: Colors.BlueGrey,
    borderRadius: 10,
  },
  text: { flexShrink: 1, fontSize: 12 },
  role: { flexShrink: 0, fontWeight: 'bold' },
});
