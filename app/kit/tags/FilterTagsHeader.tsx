import { StyleSheet, View } from 'react-native';
import { IconButton } from '../buttons/IconButton';
import { DozaraIcon } from '../icons/DozaraIcon';
import { FontAwesome5ProIconNames } from '../icons/iconNames';
import { IconColorType, IconStyle, IconType } from '../icons/iconTypes';
import { ProgressBar } from '../loading/ProgressBar';
import { FilterIcon } from '../search/FilterIcon';
import { DozaraText } from '../text/DozaraText';
import { HeardText } from '../text/HeardText';
import { Colors } from '../theme/colors';
import { readableWidth } from '../theme/readableWidth';
import { appTheme } from '../theme/theme';

type FilterTagsHeaderProps = {
  isLoading: boolean;
  hasSelectedTags: boolean;
  /** What the selection leaves, such as "3 Filtered Approvers". */
  filteredText: string;
  instructionText: string;
  onPressRemoveSelectedTags: () => void;
};

export function FilterTagsHeader({
  isLoading,
  hasSelectedTags,
  filteredText,
  instructionText,
  onPressRemoveSelectedTags,
}: FilterTagsHeaderProps) {
  return (
    <>
      <View style={styles.row}>
        <FilterIcon
          fa5Style={hasSelectedTags ? IconStyle.Solid : IconStyle.Light}
          style={styles.icon}
        />
        <View style={styles.summary}>
          {isLoading && <ProgressBar color={Colors.Grey} />}
          <HeardText kind="state" style={[styles.text, hasSelectedTags && styles.filteredText]}>
            {filteredText}
          </HeardText>
        </View>
        {hasSelectedTags && (
          <IconButton name="Remove all tags" onPress={onPressRemoveSelectedTags}>
            <DozaraIcon
              fa5Style={IconStyle.Regular}
              iconColor={IconColorType.DANGER}
              iconName={FontAwesome5ProIconNames.CancelX}
              iconSize={5}
              iconType={IconType.FontAwesome5Pro}
            />
          </IconButton>
        )}
      </View>
      <View style={styles.instruction}>
        <DozaraText style={styles.instructionText}>{instructionText}</DozaraText>
      </View>
    </>
  );
}

const { coolGray, letters } = appTheme.colors;

const styles = StyleSheet.create({
  row: {
    ...readableWidth,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: Colors.White,
  },
  icon: { padding: 13, backgroundColor: Colors.BannerBackgroundLightBlue },
  summary: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 8,
    paddingHorizontal: 10,
  },
  text: { flexShrink: 1, color: coolGray[600], fontSize: 16 },
  filteredText: { color: letters.primary, fontWeight: '600' },
  instruction: {
    paddingVertical: 4,
    paddingHorizontal: 10,
    backgroundColor: Colors.BannerBackgroundLightBlue,
  },
  instructionText: { color: coolGray[600], textAlign: 'center' },
});
