import {
  type SyntheticEvent,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useState,
} from 'react';
import { privateFetch } from '../network/privateFetch';
import type { ElementStyles, WebPageProps } from './webPageProps';

/** Frames can't send headers: the page is fetched with them and drawn in one, without its scripts. */
export function WebPage({
  ref,
  address,
  headers,
  elementStyles,
  mayOpen,
  onMessage,
  onMove,
  onShow,
  onFail,
}: WebPageProps) {
  const [page, setPage] = useState<Document>();
  const [visit, setVisit] = useState(1);
  const tellShown = useEffectEvent(onShow);
  const tellMoved = useEffectEvent((target: string) => onMove?.(target, false));
  const tellFailed = useEffectEvent(onFail);

  useEffect(
    function fetchPage() {
      const call = new AbortController();
      privateFetch(address, { headers, signal: call.signal })
        .then(async (answer) => {
          if (answer.redirected) tellMoved(answer.url);
          if (!answer.ok) return tellFailed({ status: answer.status });
          setPage(readPage(await answer.text(), address));
          tellShown();
        })
        .catch(() => {
          if (!call.signal.aborted) tellFailed({ status: 'FETCH_ERROR' });
        });
      return () => call.abort();
    },
    [address, headers],
  );

  // Where the frame has been is hidden from the app: it begins anew.
  useImperativeHandle(ref, () => ({
    goBack() {
      setVisit(visit + 1);
      onMove?.(address, false);
    },
  }));

  function onLoad({ currentTarget: frame }: SyntheticEvent<HTMLIFrameElement>) {
    if (frame.contentDocument) styleElements(frame.contentDocument, elementStyles);
    frame.contentDocument?.addEventListener('click', function askFirst(event) {
      const target = event.target as Element;
      // Without its scripts a page posts what stands beside the button.
      const posted = target.closest<HTMLElement>('[data-posts]')?.dataset.posts;
      if (posted) onMessage?.(posted, address);
      const link = target.closest('a');
      if (!link) return;
      if (mayOpen(link.href)) onMove?.(link.href, true);
      else event.preventDefault();
    });
  }

  if (!page) return null;
  return (
    <iframe
      key={visit}
      onLoad={onLoad}
      sandbox="allow-same-origin"
      srcDoc={page.documentElement.outerHTML}
      style={{ flex: 1, border: 0 }}
      title={page.title}
    />
  );
}

function styleElements(page: Document, styles: ElementStyles = {}) {
  for (const [id, style] of Object.entries(styles)) {
    for (const [name, value] of Object.entries(style)) {
      page.getElementById(id)?.style.setProperty(name, value, 'important');
    }
  }
}

/** Its links are meant from where it came from. */
function readPage(html: string, address: string): Document {
  const page = new DOMParser().parseFromString(html, 'text/html');
  const base = page.createElement('base');
  base.href = address;
  page.head.prepend(base);
  return page;
}
