import {
  appTheme,
  Colors,
  DozaraIcon,
  DozaraText,
  type IconName,
  IconType,
  Pressable,
  RowArrow,
} from 'app/kit';
import { StyleSheet, View } from 'react-native';

type SelectableItemProps = {
  title: string;
  description: string;
  topIconName?: IconName;
  bottomIconName: IconName;
  callback: () => void;
};

/** One of several ways to go on. */
export function SelectableItem(props: SelectableItemProps) {
  const { title, description, topIconName, bottomIconName, callback } = props;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={callback}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.icons}>
        {topIconName && <BlueIcon name={topIconName} />}
        <BlueIcon name={bottomIconName} />
      </View>
      <View style={styles.texts}>
        <DozaraText style={styles.title}>{title}</DozaraText>
        <DozaraText style={styles.description}>{description}</DozaraText>
      </View>
      <RowArrow />
    </Pressable>
  );
}

export const BlueIcon = ({ name }: { name: IconName }) => (
  <DozaraIcon
    iconName={name}
    iconSize="20px"
    iconType={IconType.FontAwesome5Pro}
    overrideColor={Colors.Blue}
  />
);

const styles = StyleSheet.create({
  row: {
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: appTheme.colors.coolGray[200],
  },
  pressed: { backgroundColor: Colors.BannerBackgroundLightBlue },
  icons: { width: 28, alignItems: 'center', gap: 4 },
  texts: { flex: 1, gap: 2 },
  title: { fontSize: 16, fontWeight: '600' },
  description: { color: Colors.DisabledDarkerGrey, fontSize: 14, lineHeight: 19 },
});
