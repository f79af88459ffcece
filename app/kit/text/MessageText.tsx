import { CONNECTION_NOTICE_GONE_EVENT, useEventListener } from 'app/foundation/appEvents';
import { type Loading, useModule } from '../loading/useModule';
import { findLinks } from './findLinks';
import { keepTyped } from './keepTyped';
import { type MessageLook, MessageRuns } from './MessageRuns';
import { raiseDigits } from './raiseDigits';
import { withoutCutTags } from './withoutCutTags';

type MessageTextProps = MessageLook & { html: string };

/**
 * What a colleague wrote, which may be HTML: nothing comes of it but letters, their look and links to web
 * addresses.
 */
export function MessageText({ html, ...look }: MessageTextProps) {
  const raised = raiseDigits(html);
  const text = look.isPreview ? withoutCutTags(raised) : raised;
  return /[<&]/.test(text) ? (
    <MarkedUpText {...look} html={text} />
  ) : (
    <MessageRuns {...look} runs={findLinks(text)} />
  );
}

/** Most messages are plain, and need no library to be read. */
function MarkedUpText({ html, ...look }: MessageTextProps) {
  const { module, hasFailed, retry } = useModule(loadReader);
  useEventListener(CONNECTION_NOTICE_GONE_EVENT, function retryOnceConnected() {
    lost = undefined;
    if (hasFailed) retry();
  });
  if (module) return <module.MarkedUpMessage {...look} html={html} />;
  const withoutTags = withCharacters(keepTyped(html).replace(/<[^<>]*>/g, ' '));
  return <MessageRuns {...look} runs={findLinks(withoutTags)} />;
}

type Reader = typeof import('./MarkedUpMessage');

const PAUSE_MS = 10 * 60_000;

let lost: { loading: Loading<Reader>; at: number } | undefined;

/** Every message asks for it. If a new release has taken it away, nobody is asked to update at each of them. */
function loadReader(): Loading<Reader> {
  if (lost && performance.now() - lost.at < PAUSE_MS) return lost.loading;
  const loading: Loading<Reader> = import('./MarkedUpMessage');
  loading.catch(() => {
    lost = { loading, at: performance.now() };
  });
  return loading;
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
