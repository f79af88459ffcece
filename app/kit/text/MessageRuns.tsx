import type { StyleProp, TextStyle } from 'react-native';
import { DozaraText } from './DozaraText';
import { HtmlRuns } from './HtmlRuns';
import type { HtmlRun } from './html';

export type MessageLook = {
  /** One line, whose links can't be pressed. */
  isPreview?: boolean;
  style?: StyleProp<TextStyle>;
};

export function MessageRuns({ runs, isPreview, style }: MessageLook & { runs: HtmlRun[] }) {
  return isPreview ? (
    <DozaraText numberOfLines={1} style={style}>
      {runs.map(({ text }) => text.replace(/\s+/g, ' '))}
    </DozaraText>
  ) : (
    <DozaraText selectable style={style}>
      <HtmlRuns runs={runs} />
    </DozaraText>
  );
}
