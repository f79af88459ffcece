import { CONNECTION_NOTICE_GONE_EVENT, useEventListener } from 'app/foundation/appEvents';
import { useModule } from '../loading/useModule';
import { findLinks } from './findLinks';
import { keepTyped } from './keepTyped';
import { type MessageLook, MessageRuns } from './MessageRuns';
import { withoutCutTags } from './withoutCutTags';

type MessageTextProps = MessageLook & { html: string };

/**
 * What a colleague wrote, which may be HTML: nothing comes of it but letters, their look and links to web
 * addresses.
 */
export function MessageText({ html, ...look }: MessageTextProps) {
  const text = look.isPreview ? withoutCutTags(html) : html;
  return /[<&]/.test(text) ? (
    <MarkedUpText {...look} html={text} />
  ) : (
    <MessageRuns {...look} runs={findLinks(text)} />
  );
}

/** Most messages are plain, and need no library to be read. */
const loadReader = () => import('./MarkedUpMessage');

function MarkedUpText({ html, ...look }: MessageTextProps) {
  const { module, hasFailed, retry } = useModule(loadReader);
  useEventListener(CONNECTION_NOTICE_GONE_EVENT, function retryOnceConnected() {
    if (hasFailed) retry();
  });
  if (module) return <module.MarkedUpMessage {...look} html={html} />;
  const withoutTags = withCharacters(keepTyped(html).replace(/<[^<>]*>/g, ' '));
  return <MessageRuns {...look} runs={[{ text: withoutTags }]} />;
}

const CHARACTERS: Record<string, string> = {
  amp: '&',
  lt: '<',
  gt: '>',
  quot: '"',
  '#39': "'",
  nbsp: ' ',
};

/** The usual ones, for as long as the others can't be read. */
const withCharacters = (text: string) =>
  text.replace(/&(amp|lt|gt|quot|#39|nbsp);/g, (code, name) => CHARACTERS[name] ?? code);
