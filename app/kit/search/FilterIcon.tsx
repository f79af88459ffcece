import { DozaraIcon } from 'app/kit/icons/DozaraIcon';
import { FontAwesome5ProIconNames } from 'app/kit/icons/iconNames';
import { IconColorType, IconStyle, IconType } from 'app/kit/icons/iconTypes';
import { Colors } from 'app/kit/theme/colors';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

type FilterIconProps = { style?: StyleProp<ViewStyle>; fa5Style?: IconStyle };

export function FilterIcon({ style, fa5Style = IconStyle.Light }: FilterIconProps) {
  // Only another family has the icon without a filling, which tells that nothing is filtered.
  const source =
    fa5Style === IconStyle.Solid
      ? { iconName: FontAwesome5ProIconNames.Filter, iconType: IconType.FontAwesome5Pro }
      : { iconName: 'filter-outline' as const, iconType: IconType.MaterialCommunity };
  return (
    <View style={style}>
      <DozaraIcon {...source} iconColor={IconColorType.PRIMARY} iconSize={5} />
    </View>
  );
}

type TagFilterIconProps = {
  /** Without tags there is nothing to filter by, and no icon. */
  hasTags: boolean;
  hasAppliedTags: boolean;
  onPressTagFilter?: () => void;
};

/** At the end of a search row: the way to the page that filters by tags. */
export function TagFilterIcon({ hasTags, hasAppliedTags, onPressTagFilter }: TagFilterIconProps) {
  if (!hasTags) return null;
  return (
    <Pressable
      accessibilityLabel={hasAppliedTags ? 'Filter by tags, filtered now' : 'Filter by tags'}
      accessibilityRole="button"
      onPress={onPressTagFilter}
      style={({ pressed }) => [
        styles.cell,
        hasAppliedTags && styles.appliedCell,
        pressed && styles.pressed,
      ]}
    >
      <FilterIcon fa5Style={hasAppliedTags ? IconStyle.Solid : IconStyle.Light} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  cell: {
    height: 50,
    justifyContent: 'center',
    paddingHorizontal: 13,
    backgroundColor: Colors.White,
  },
  appliedCell: { backgroundColor: Colors.BannerBackgroundLightBlue },
  pressed: { opacity: 0.6 },
});
