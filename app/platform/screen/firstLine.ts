import type { TextProps } from 'react-native';

/** For a text that may take several lines: tells what stands in the first one, whenever it is laid out. */
export const firstLineProps = (tell: (line: string) => void): TextProps => ({
  onTextLayout: ({ nativeEvent }) => tell(nativeEvent.lines[0]?.text ?? ''),
});
