import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DozaraIcon } from '../icons/DozaraIcon';
import { FontAwesome5ProIconNames } from '../icons/iconNames';
import { IconColorType, IconStyle, IconType } from '../icons/iconTypes';
import { Pressable } from '../taps/Pressable';
import { Colors } from '../theme/colors';

type FilterIconProps = { style?: StyleProp<ViewStyle>; fa5Style?: IconStyle };

export function FilterIcon({ style, fa5Style = IconStyle.Light }: FilterIconProps) {
  return (
    <View style={style}>
      <DozaraIcon
        {...(fa5Style === IconStyle.Solid ? FILLED : OUTLINED)}
        iconColor={IconColorType.PRIMARY}
      />
    </View>
  );
}

const FILLED = {
  iconName: FontAwesome5ProIconNames.Filter,
  iconSize: 5,
  iconType: IconType.FontAwesome5Pro,
} as const;

/** From another family, which leaves a margin around its icons. */
const OUTLINED = {
  iconName: 'filter-outline',
  iconSize: 6,
  iconType: IconType.MaterialCommunity,
  overrideStyle: { margin: -2 },
} as const;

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
