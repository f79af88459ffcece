import { StyleSheet, View } from 'react-native';
import { DozaraIcon } from '../icons/DozaraIcon';
import { FontAwesome5ProIconNames } from '../icons/iconNames';
import { type IconSize, IconStyle, IconType } from '../icons/iconTypes';
import { backgroundStyle, type ColorPair, foregroundStyle } from '../schedule/chipStyles';
import { formatColor } from '../schedule/scheduleFormatters';
import { DozaraText } from '../text/DozaraText';
import { getFontSizeForScreenSize } from '../theme/fontScaling';

type TagLabelProps = {
  tag: { Label: string; Category?: string | null; Style?: ColorPair };
  iconSize?: IconSize;
  numberOfLines?: number;
};

export function TagLabel({ tag, iconSize, numberOfLines }: TagLabelProps) {
  const { Label, Category, Style } = tag;
  const textStyle = [styles.text, foregroundStyle(Style?.ColorForegroundHex)];
  return (
    <View style={[styles.chip, backgroundStyle(Style?.ColorBackgroundHex)]}>
      <DozaraIcon
        fa5Style={IconStyle.Solid}
        iconName={FontAwesome5ProIconNames.Tag}
        iconSize={iconSize || 4}
        iconType={IconType.FontAwesome5Pro}
        overrideColor={formatColor(Style?.ColorForegroundHex || '000000')}
        overrideStyle={styles.icon}
      />
      <DozaraText numberOfLines={numberOfLines} style={textStyle}>
        {Category ? `${Category}: ` : ''}
        {Label}
      </DozaraText>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 3,
    padding: 5,
    borderRadius: 6,
  },
  icon: { marginRight: 2 },
  text: { flexShrink: 1, fontSize: getFontSizeForScreenSize(14) },
});
