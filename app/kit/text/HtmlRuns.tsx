import { type ColorValue, StyleSheet } from 'react-native';
import { openLink } from '../details/contact';
import { appTheme } from '../theme/theme';
import { DozaraText } from './DozaraText';
import type { HtmlRun } from './htmlBlocks';

/** Stands in a text. Links open outside the app. */
export function HtmlRuns({ runs, linkColor }: { runs: HtmlRun[]; linkColor?: ColorValue }) {
  return runs.map((run, position) => <Run key={position} linkColor={linkColor} run={run} />);
}

function Run({ run, linkColor }: { run: HtmlRun; linkColor?: ColorValue }) {
  const { text, link } = run;
  const isPlain = !(link || run.isBold || run.isItalic || run.isUnderlined || run.isStruck);
  if (isPlain) return text;

  const look = [
    run.isBold && styles.bold,
    run.isItalic && styles.italic,
    run.isUnderlined && styles.underlined,
    run.isStruck && styles.struck,
    link && [styles.link, linkColor !== undefined && { color: linkColor }],
  ];
  return (
    <DozaraText
      accessibilityRole={link ? 'link' : undefined}
      onPress={link ? () => openLink(link) : undefined}
      style={look}
    >
      {text}
    </DozaraText>
  );
}

const styles = StyleSheet.create({
  bold: { fontWeight: 'bold' },
  italic: { fontStyle: 'italic' },
  underlined: { textDecorationLine: 'underline' },
  struck: { textDecorationLine: 'line-through' },
  link: { color: appTheme.colors.letters.primary, textDecorationLine: 'underline' },
});
