import { type ColorValue, StyleSheet, View } from 'react-native';
import { DozaraText } from '../text/DozaraText';
import { SCREEN_TITLE } from '../text/headingLevels';
import { Colors } from '../theme/colors';
import { getFontSizeForScreenSize } from '../theme/fontScaling';
import { titleStyles } from './titleStyles';

type AccessibleTitleProps = {
  title: string;
  testProperty: string;
  headerTitleStyle?: { marginBottom?: number; color?: ColorValue };
};

const DEFAULT_TITLE_STYLE = { marginBottom: 5, color: Colors.White };

export function AccessibleTitle({
  title,
  testProperty,
  headerTitleStyle: { marginBottom, color } = DEFAULT_TITLE_STYLE,
}: AccessibleTitleProps) {
  return (
    <View
      testID={testProperty}
      style={[titleStyles.line, { marginTop: marginBottom, marginBottom }]}
    >
      <DozaraText {...(title && SCREEN_TITLE)} numberOfLines={1} style={[styles.title, { color }]}>
        {title}
      </DozaraText>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: getFontSizeForScreenSize(20) },
});
