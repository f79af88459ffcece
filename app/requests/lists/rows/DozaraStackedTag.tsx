import { appTheme, DozaraText, getFontSizeForScreenSize, scheduleFormatters } from 'app/kit';
import { Platform, StyleSheet, View } from 'react-native';

type DozaraStackedTagProps = { label: string; color?: string; backgroundColor?: string };

/** A chip on top of others: it stands for several of a kind. */
export function DozaraStackedTag({ label, color, backgroundColor }: DozaraStackedTagProps) {
  const background = scheduleFormatters.formatColor(backgroundColor);
  const edge = { borderColor: background };
  return (
    <View style={styles.stack}>
      <View style={[styles.edge, styles.farther, edge]} />
      <View style={[styles.edge, styles.nearer, edge]} />
      <DozaraText
        ellipsizeMode={Platform.OS === 'ios' ? 'clip' : 'tail'}
        numberOfLines={1}
        style={[
          styles.label,
          { backgroundColor: background },
          { color: scheduleFormatters.formatColor(color) ?? appTheme.colors.black },
        ]}
      >
        {label}
      </DozaraText>
    </View>
  );
}

const styles = StyleSheet.create({
  stack: { flexShrink: 1, marginTop: 4, marginLeft: 4 },
  edge: { ...StyleSheet.absoluteFill, borderTopWidth: 1, borderLeftWidth: 1 },
  nearer: { transform: [{ translateX: -2 }, { translateY: -2 }] },
  farther: { transform: [{ translateX: -4 }, { translateY: -4 }] },
  label: { paddingHorizontal: 6, paddingVertical: 5, fontSize: getFontSizeForScreenSize(14) },
});
