import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DozaraText } from '../text/DozaraText';
import { Colors } from '../theme/colors';
import { appTheme } from '../theme/theme';

type BadgeProps = {
  text: string | number;
  backgroundColor?: string;
  color?: string;
  style?: StyleProp<ViewStyle>;
};

export function Badge({
  text,
  backgroundColor = appTheme.colors.strong.danger,
  color = Colors.White,
  style,
}: BadgeProps) {
  return (
    <View style={[styles.badge, style, { backgroundColor }]}>
      <DozaraText style={[styles.text, { color }]}>{text}</DozaraText>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    flexGrow: 0,
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 30,
    minHeight: 20,
    paddingHorizontal: 5,
    borderRadius: 3,
  },
  text: { fontSize: 12, fontWeight: 'bold', textAlign: 'center' },
});
