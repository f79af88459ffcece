import type { ReactNode } from 'react';
import { StyleSheet, type TextProps, View } from 'react-native';
import { DozaraText } from '../text/DozaraText';
import { Colors } from '../theme/colors';
import { titleStyles } from './titleStyles';

type TitleWithLineProps = Pick<TextProps, 'ellipsizeMode'> & {
  /** The title. */
  children: ReactNode;
  line: string | undefined;
};

export const TitleWithLine = ({ children, line, ellipsizeMode }: TitleWithLineProps) => (
  <View style={[styles.lines, titleStyles.lines]}>
    {children}
    {line ? (
      <DozaraText
        ellipsizeMode={ellipsizeMode}
        numberOfLines={1}
        style={[styles.line, titleStyles.line]}
      >
        {line}
      </DozaraText>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  lines: { flexShrink: 1 },
  line: { color: Colors.White, fontSize: 13 },
});
