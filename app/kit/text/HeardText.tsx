import { isValidElement, type ReactNode } from 'react';
import type { TextProps } from 'react-native';
import { DozaraText } from './DozaraText';
import { type HeardKind, useHeard } from './useHeard';

type HeardTextProps = TextProps & { kind?: HeardKind };

/** Nobody has to look for it: every screen reader tells it when it comes up, and when it changes. */
export function HeardText({ kind = 'news', ...props }: HeardTextProps) {
  const heard = useHeard(kind, wordsIn(props.children));
  return <DozaraText {...heard} {...props} />;
}

function wordsIn(content: ReactNode): string {
  if (Array.isArray(content)) return content.map(wordsIn).join('');
  if (isValidElement<{ children?: ReactNode }>(content)) return wordsIn(content.props.children);
  return typeof content === 'string' || typeof content === 'number' ? String(content) : '';
}
