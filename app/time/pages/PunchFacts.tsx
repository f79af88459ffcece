import {
  Colors,
  DozaraIcon,
  DozaraText,
  FontAwesome5ProIconNames,
  IconStyle,
  IconType,
  scheduleFormatters,
} from 'app/kit';
import { StyleSheet, View } from 'react-native';

type PunchTaskProps = { name?: string; textColor?: string; backgroundColor?: string };

/** What was worked on, across the page. */
export function PunchTask({ name, textColor, backgroundColor }: PunchTaskProps) {
  const { formatColor } = scheduleFormatters;
  const color = formatColor(textColor || '0');
  return (
    <View style={[styles.fact, { backgroundColor: formatColor(backgroundColor || 'fff') }]}>
      <DozaraIcon
        iconName={FontAwesome5ProIconNames.Clock}
        iconSize="12px"
        iconType={IconType.FontAwesome5Pro}
        overrideColor={color}
      />
      <DozaraText style={{ color }}>{name}</DozaraText>
    </View>
  );
}

export function PunchPlace({ name }: { name: string }) {
  return (
    <View style={styles.fact}>
      <DozaraIcon
        fa5Style={IconStyle.Solid}
        iconName={FontAwesome5ProIconNames.MapMarker}
        iconSize="14px"
        iconType={IconType.FontAwesome5Pro}
        overrideColor={Colors.Black}
      />
      <DozaraText style={styles.placeName}>{name}</DozaraText>
    </View>
  );
}

const styles = StyleSheet.create({
  fact: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minHeight: 28,
    paddingHorizontal: 8,
  },
  placeName: { flexShrink: 1 },
});
