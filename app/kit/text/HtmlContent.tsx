import { openLink } from 'app/kit/details/contact';
import { appTheme } from 'app/kit/theme/theme';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { DozaraText } from './DozaraText';
import { type HtmlBlock, type HtmlRun, readHtml } from './html';

type HtmlContentProps = { html: string; keepLineBreaks?: boolean; fontSize?: number };

export function HtmlContent({ html, keepLineBreaks, fontSize = 16 }: HtmlContentProps) {
  const blocks = useMemo(() => readHtml(html, keepLineBreaks), [html, keepLineBreaks]);
  return (
    <View style={styles.blocks}>
      {blocks.map((block, position) => (
        <Block block={block} fontSize={fontSize} key={position} />
      ))}
    </View>
  );
}

function Block({ block, fontSize }: { block: HtmlBlock; fontSize: number }) {
  const { isHeading, depth, bullet, runs } = block;
  const textStyle = [styles.text, { fontSize, lineHeight: Math.round(fontSize * 1.45) }];
  return (
    <View style={[styles.block, { paddingLeft: INDENT * Math.max(0, depth - 1) }]}>
      {depth > 0 && <DozaraText style={[textStyle, styles.bullet]}>{bullet}</DozaraText>}
      <DozaraText
        accessibilityRole={isHeading ? 'header' : undefined}
        selectable
        style={[
          textStyle,
          styles.letters,
          isHeading && { fontSize: fontSize + 2 },
          isHeading && styles.bold,
        ]}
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
      onPress={link ? () => openLink(link) : undefined}
      style={look}
    >
      {text}
    </DozaraText>
  );
}

const INDENT = 22;

const styles = StyleSheet.create({
  blocks: { maxWidth: '100%', gap: 10 },
  block: { flexDirection: 'row' },
  text: { color: appTheme.colors.darkText },
  bullet: { width: INDENT },
  letters: { flexShrink: 1 },
  bold: { fontWeight: 'bold' },
  italic: { fontStyle: 'italic' },
  underlined: { textDecorationLine: 'underline' },
  struck: { textDecorationLine: 'line-through' },
  link: { color: appTheme.colors.strong.primary, textDecorationLine: 'underline' },
});
