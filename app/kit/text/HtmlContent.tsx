import { appTheme } from 'app/kit/theme/theme';
import { openOutside } from 'app/platform/openOutside';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { DozaraText } from './DozaraText';
import { type HtmlBlock, type HtmlRun, readHtml } from './html';

export function HtmlContent({ html }: { html: string }) {
  const blocks = useMemo(() => readHtml(html), [html]);
  return (
    <View style={styles.blocks}>
      {blocks.map((block, position) => (
        <Block block={block} key={position} />
      ))}
    </View>
  );
}

function Block({ block: { isHeading, depth, bullet, runs } }: { block: HtmlBlock }) {
  return (
    <View style={[styles.block, { paddingLeft: INDENT * Math.max(0, depth - 1) }]}>
      {depth > 0 && <DozaraText style={[styles.text, styles.bullet]}>{bullet}</DozaraText>}
      <DozaraText
        accessibilityRole={isHeading ? 'header' : undefined}
        selectable
        style={[styles.text, styles.letters, isHeading && styles.heading]}
      >
        {runs.map((run, position) => (
          <Run key={position} run={run} />
        ))}
      </DozaraText>
    </View>
  );
}

function Run({ run }: { run: HtmlRun }) {
  const { text, link } = run;
  const look = [
    run.isBold && styles.bold,
    run.isItalic && styles.italic,
    run.isUnderlined && styles.underlined,
    run.isStruck && styles.struck,
    link && styles.link,
  ];
  return (
    <DozaraText
      accessibilityRole={link ? 'link' : undefined}
      onPress={link ? () => openOutside(link) : undefined}
      style={look}
    >
      {text}
    </DozaraText>
  );
}

const INDENT = 22;

const styles = StyleSheet.create({
  blocks: { gap: 10 },
  block: { flexDirection: 'row' },
  text: { color: appTheme.colors.darkText, fontSize: 16, lineHeight: 23 },
  bullet: { width: INDENT },
  letters: { flex: 1 },
  heading: { fontSize: 18, fontWeight: 'bold' },
  bold: { fontWeight: 'bold' },
  italic: { fontStyle: 'italic' },
  underlined: { textDecorationLine: 'underline' },
  struck: { textDecorationLine: 'line-through' },
  link: { color: appTheme.colors.strong.primary, textDecorationLine: 'underline' },
});
