import { lazy, Suspense } from 'react';
import { findLinks } from './findLinks';
import { keepTyped } from './keepTyped';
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
  const withoutTags = [{ text: withCharacters(keepTyped(html).replace(/<[^<>]*>/g, ' ')) }];
  return (
    <Suspense fallback={<MessageRuns {...look} runs={withoutTags} />}>
      <MarkedUpMessage {...look} html={html} />
    </Suspense>
  );
}

const CHARACTERS: Record<string, string> = {
  amp: '&',
  lt: '<',
  gt: '>',
  quot: '"',
  '#39': "'",
  nbsp: ' ',
};

/** The usual ones, for the moment until all can be read. */
const withCharacters = (text: string) =>
  text.replace(/&(amp|lt|gt|quot|#39|nbsp);/g, (code, name) => CHARACTERS[name] ?? code);
