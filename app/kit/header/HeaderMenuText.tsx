import { useContext } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { DozaraText } from '../text/DozaraText';
import { SCREEN_TITLE } from '../text/headingLevels';
import { getFontSizeForScreenSize } from '../theme/fontScaling';
import { appTheme } from '../theme/theme';
import { LineBelowTitle } from './LineBelowTitle';
import { IS_TITLE_CENTERED, titleStyles } from './titleStyles';

const SHARE_OF_WINDOW_WIDTH = 0.82;

type HeaderMenuTextProps = { title: string; subtitle?: string };

export function HeaderMenuText({ title, subtitle: ownLine }: HeaderMenuTextProps) {
  const { width } = useWindowDimensions();
  const line = useContext(LineBelowTitle);
  const subtitle = ownLine || line;
  return (
    <View
      style={[
        styles.block,
        titleStyles.lines,
        // In the middle, it would be the room that stands there, and not the words.
        !IS_TITLE_CENTERED && { width: width * SHARE_OF_WINDOW_WIDTH, paddingLeft: 4 },
        !subtitle && styles.withoutSubtitle,
      ]}
    >
      {/* The header has room for two lines: a long title would push the subtitle out of it. */}
      <DozaraText
        {...SCREEN_TITLE}
        numberOfLines={subtitle ? 1 : 2}
        style={[styles.title, IS_TITLE_CENTERED && styles.centered]}
      >
        {title}
      </DozaraText>
      {subtitle ? (
        <DozaraText
          numberOfLines={1}
          style={[styles.subtitle, { fontSize: getFontSizeForScreenSize(14) }]}
        >
          {subtitle}
        </DozaraText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  /** Beside buttons it has less room. */
  block: { maxWidth: '100%', paddingTop: 4 },
  withoutSubtitle: { marginBottom: 4 },
  title: { color: appTheme.colors.white, fontSize: 18, fontWeight: '700' },
  /** A long one takes two lines. */
  centered: { textAlign: 'center' },
  subtitle: { color: appTheme.colors.white, fontWeight: '400' },
});
