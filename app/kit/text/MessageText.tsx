import { type Loading, useModule } from '../loading/useModule';
import { findLinks } from './findLinks';
import { keepTyped } from './keepTyped';
import { type MessageLook, MessageRuns } from './MessageRuns';

type MessageTextProps = MessageLook & { html: string };

/**
 * What a colleague wrote, which may be HTML: nothing comes of it but letters, their look and links to web
 * addresses.
 */
export const MessageText = (props: MessageTextProps) =>
  /[<&]/.test(props.html) ? <MarkedUp {...props} /> : <Plain {...props} text={props.html} />;

const Plain = ({ html: _, text, ...look }: MessageTextProps & { text: string }) => (
  <MessageRuns {...look} runs={findLinks(text)} />
);

type Reader = typeof import('./MarkedUpMessage');

let reader: Reader | undefined;

/** Most messages are plain, and need no library to be read. Where it can't be fetched, they can be read all the same. */
function MarkedUp(props: MessageTextProps) {
  const { module } = useModule(fetchReader, reader !== undefined);
  reader ??= module;
  if (reader) return <reader.MarkedUpMessage {...props} />;
  return (
    <Plain {...props} text={withCharacters(keepTyped(props.html).replace(/<[^<>]*>/g, ' '))} />
  );
}

const PAUSE_MS = 60_000;

let lost: { loading: Loading<Reader>; at: number } | undefined;

/** Every message asks for it, and whoever has a connection is told each time that it's gone. */
function fetchReader(): Loading<Reader> {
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

/** The usual ones, for the moment until all can be read. */
const withCharacters = (text: string) =>
  text.replace(/&(amp|lt|gt|quot|#39|nbsp);/g, (code, name) => CHARACTERS[name] ?? code);
