import { useContext } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';
import { DozaraText } from '../text/DozaraText';
import { SCREEN_TITLE } from '../text/headingLevels';
import { Colors } from '../theme/colors';
import { getFontSizeForScreenSize } from '../theme/fontScaling';
import { LineBelowTitle } from './LineBelowTitle';
import { TitleWithLine } from './TitleWithLine';
import { titleStyles } from './titleStyles';

type AccessibleTitleProps = {
  title: string;
  testProperty: string;
  /** Of a title that has a line of its own below it, or stands elsewhere. */
  headerTitleStyle?: TitleStyle;
};

type TitleStyle = { marginBottom?: number; color?: ColorValue };

const ALONE: TitleStyle = { marginBottom: 5, color: Colors.White };
const WITH_LINE: TitleStyle = { marginBottom: 0, color: Colors.White };

export function AccessibleTitle({ headerTitleStyle, ...props }: AccessibleTitleProps) {
  const line = useContext(LineBelowTitle);
  if (headerTitleStyle || !line) return <Title {...props} {...(headerTitleStyle ?? ALONE)} />;
  return (
    <TitleWithLine ellipsizeMode="middle" line={line}>
      <Title {...props} {...WITH_LINE} />
    </TitleWithLine>
  );
}

type TitleProps = Omit<AccessibleTitleProps, 'headerTitleStyle'> & TitleStyle;

function Title({ title, testProperty, marginBottom, color }: TitleProps) {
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
