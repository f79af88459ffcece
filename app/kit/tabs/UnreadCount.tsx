import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DozaraText } from '../text/DozaraText';
import { Colors } from '../theme/colors';
import { appTheme } from '../theme/theme';

type UnreadCountProps = { count: string; style?: StyleProp<ViewStyle> };

/** On a tab, whose spoken name has to tell it as well. */
export const UnreadCount = ({ count, style }: UnreadCountProps) => (
  <View style={[styles.badge, style]}>
    <DozaraText style={styles.text}>{count}</DozaraText>
  </View>
);

const styles = StyleSheet.create({
  badge: {
    minWidth: 18,
    height: 18,
    paddingHorizontal: 5,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9,
    backgroundColor: appTheme.colors.strong.danger,
  },
  text: { color: Colors.White, fontSize: 11, fontWeight: 'bold' },
});
