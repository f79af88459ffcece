import type { ColorValue, StyleProp, TextStyle } from 'react-native';
import { DozaraText } from './DozaraText';
import { HtmlRuns } from './HtmlRuns';
import { type HtmlRun, sayRuns } from './htmlBlocks';

export type MessageLook = {
  /** One line, whose links can't be pressed. */
  isPreview?: boolean;
  style?: StyleProp<TextStyle>;
  /** Where the usual one can't be read on what lies behind. */
  linkColor?: ColorValue;
  /** Said before the words, where that isn't seen. */
  writer?: string;
};

export function MessageRuns({
  runs,
  isPreview,
  style,
  linkColor,
  writer,
}: MessageLook & { runs: HtmlRun[] }) {
  return isPreview ? (
    <DozaraText numberOfLines={1} style={style}>
      {runs.map(({ text }) => text.replace(/\s+/g, ' '))}
    </DozaraText>
  ) : (
    <DozaraText accessibilityLabel={sayRuns(runs, writer)} selectable style={style}>
      <HtmlRuns linkColor={linkColor} runs={runs} />
    </DozaraText>
  );
}
