import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DozaraIcon } from '../icons/DozaraIcon';
import { IconColorType, IconType } from '../icons/iconTypes';
import { DozaraText } from '../text/DozaraText';
import { Colors } from '../theme/colors';
import { appTheme } from '../theme/theme';

type InformationBarProps = {
  text: string;
  style?: StyleProp<ViewStyle>;
  testProperty?: string;
  isFitlerApplied?: boolean;
};

export function InformationBar({
  text,
  style,
  testProperty,
  isFitlerApplied = false,
}: InformationBarProps) {
  return (
    <View testID={testProperty} style={[styles.bar, isFitlerApplied && styles.filteredBar, style]}>
      {isFitlerApplied ? (
        <View style={styles.filteredIcon}>
          <DozaraIcon
            iconColor={IconColorType.PRIMARY}
            iconName="info-circle"
            iconSize="xs"
            iconType={IconType.FontAwesome5Pro}
          />
        </View>
      ) : (
        <View style={styles.icon}>
          <DozaraIcon
            iconName="information-outline"
            iconSize="20px"
            iconType={IconType.MaterialCommunity}
            overrideColor={Colors.Green}
          />
        </View>
      )}
      <DozaraText style={[styles.text, isFitlerApplied && styles.filteredText]}>{text}</DozaraText>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'center',
    paddingHorizontal: 20,
    paddingVertical: 10,
    backgroundColor: Colors.White,
  },
  filteredBar: { backgroundColor: appTheme.colors.primary[100] },
  icon: { marginRight: 5 },
  filteredIcon: { alignSelf: 'center', marginEnd: 5 },
  text: { flexShrink: 1, color: '#666', fontSize: 16, textAlign: 'center' },
  filteredText: { color: appTheme.colors.dark[100], fontSize: 14 },
});
