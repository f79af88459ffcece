import { lazy, Suspense } from 'react';
import { findLinks } from './findLinks';
import { type MessageLook, MessageRuns } from './MessageRuns';

/** Most messages are plain, and need no library to be read. */
const MarkedUpMessage = lazy(async () => ({
  default: (await import('./MarkedUpMessage')).MarkedUpMessage,
}));

/**
 * What a colleague wrote, which may be HTML: nothing comes of it but letters, their look and links to web
 * addresses.
 */
export function MessageText({ html, ...look }: MessageLook & { html: string }) {
  if (!/[<&]/.test(html)) return <MessageRuns {...look} runs={findLinks(html)} />;
  const withoutTags = [{ text: html.replace(/<[^<>]*>/g, ' ') }];
  return (
    <Suspense fallback={<MessageRuns {...look} runs={withoutTags} />}>
      <MarkedUpMessage {...look} html={html} />
    </Suspense>
  );
}
