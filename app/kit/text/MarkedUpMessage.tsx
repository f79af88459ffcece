import { useMemo } from 'react';
import { type MessageLook, MessageRuns } from './MessageRuns';
import { readMessage } from './readMessage';

export function MarkedUpMessage({ html, ...look }: MessageLook & { html: string }) {
  const runs = useMemo(() => readMessage(html), [html]);
  return <MessageRuns {...look} runs={runs} />;
}
