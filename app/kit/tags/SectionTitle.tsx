import { type StyleProp, type TextStyle, View } from 'react-native';
import { DozaraText } from '../text/DozaraText';
import { filterStyles } from './filterStyles';

type SectionTitleProps = { title: string; style?: StyleProp<TextStyle> };

/** Names what follows it in a list to choose from. */
export const SectionTitle = ({ title, style }: SectionTitleProps) => (
  <View style={filterStyles.sectionContainer}>
    <DozaraText accessibilityRole="header" style={[filterStyles.sectionText, style]}>
      {title}
    </DozaraText>
  </View>
);
