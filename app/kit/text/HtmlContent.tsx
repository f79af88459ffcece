import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { appTheme } from '../theme/theme';
import { DozaraText } from './DozaraText';
import { HtmlRuns } from './HtmlRuns';
import { readHtml } from './html';
import { type HtmlBlock, sayRuns } from './htmlBlocks';

type HtmlContentProps = { html: string; mayBeTyped?: boolean; fontSize?: number };

export function HtmlContent({ html, mayBeTyped, fontSize = 16 }: HtmlContentProps) {
  const blocks = useMemo(() => readHtml(html, mayBeTyped), [html, mayBeTyped]);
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
        accessibilityLabel={sayRuns(runs)}
        accessibilityRole={isHeading ? 'header' : undefined}
        selectable
        style={[
          textStyle,
          styles.letters,
          isHeading && { fontSize: fontSize + 2 },
          isHeading && styles.bold,
        ]}
      >
        <HtmlRuns runs={runs} />
      </DozaraText>
    </View>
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
});
