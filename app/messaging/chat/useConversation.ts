import { useKeptFresh } from 'app/answers';
import { useHubEvent } from 'app/foundation/hubEvents';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { useGrowingPauses } from 'app/foundation/useGrowingPauses';
import { useCountsChanged } from 'app/session/badges';
import { useWhenInFront } from 'app/session/navigation';
import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { isBeingScanned, messagesAfter } from '../data/messages';
import { useMessagingArgs } from '../data/messagingArgs';
import {
  findArrived,
  getOutgoingMessages,
  type MessageDto,
  messageApi,
  type OfThread,
  refreshReadReceipts,
  type ThreadName,
  useMessagesQuery,
  useReadReceiptsQuery,
} from '../state';

/** All that a chat shows, kept up to date while it's open. */
export function useConversation(messageThreadKey: number) {
  const { companyKey, phiEnabled } = useMessagingArgs();
  const thread = useMemo(() => ({ companyKey, messageThreadKey }), [companyKey, messageThreadKey]);
  const receipts = useReadReceiptsQuery(thread);

  // Asking for the messages moves one's own receipt: it tells what was new only if it comes first.
  const [isReceiptKnown, setIsReceiptKnown] = useState(false);
  if (!isReceiptKnown && (receipts.isSuccess || receipts.isError)) setIsReceiptKnown(true);
  const messages = useMessagesQuery(
    { ...thread, phiEnabled },
    { skip: !isReceiptKnown, refetchOnMountOrArgChange: true },
  );

  const held = messages.currentData?.items ?? NONE;
  const refresh = useRefresh({ ...thread, phiEnabled }, messages);
  useKeptFresh(messages, 0);
  useKeptFresh(receipts, 0);
  useEndOfScans(held, refresh);
  useConversationEvents(thread, held, refresh);
  const outgoing = useOutgoingMessages(thread, held, refresh);
  return { thread, receipts: receipts.currentData ?? NONE, messages, outgoing };
}

const NONE: never[] = [];

const FIRST_SCAN_CHECK_MS = 5000;

/**
 * Whoever allows no notifications isn't told when a file has been looked through. Each time it takes half as long again:
 * a scan that hangs must not keep the phone busy.
 */
function useEndOfScans(messages: MessageDto[], refresh: () => void) {
  const latestScan = useMemo(() => messages.findLast(isBeingScanned)?.MessageKey, [messages]);
  const look = useEffectEvent(refresh);
  useEffect(
    function lookNowAndThen() {
      if (latestScan === undefined) return undefined;
      let timer: ReturnType<typeof setTimeout>;
      function lookIn(waitMs: number) {
        timer = setTimeout(() => {
          look();
          lookIn(waitMs * 1.5);
        }, waitMs);
      }
      lookIn(FIRST_SCAN_CHECK_MS);
      return () => clearTimeout(timer);
    },
    [latestScan],
  );
}

/**
 * Asks once more, after a question that is on its way: its answer may lack what is new. Not for a chat that
 * nobody sees, because it was left or the phone is locked: its messages would count as read.
 */
function useRefresh(args: OfThread, { isUninitialized, refetch }: Started): () => void {
  const dispatch = useThunkDispatch();
  const whenInFront = useWhenInFront();
  return async () => {
    if (isUninitialized) return;
    await dispatch(messageApi.util.getRunningQueryThunk('messages', args));
    whenInFront(refetch);
  };
}

type Started = Pick<ReturnType<typeof useMessagesQuery>, 'isUninitialized' | 'refetch'>;

/** Without those that the service has told of already. */
function useOutgoingMessages(thread: ThreadName, messages: MessageDto[], refresh: () => void) {
  const all = useAppSelector((state) => getOutgoingMessages(state, thread));
  const isNews = all.some(({ state, awaitedFrom }) => state === 'arrived' && !awaitedFrom);
  const refreshNow = useEffectEvent(refresh);
  useEffect(
    function showWhatArrived() {
      if (isNews) refreshNow();
    },
    [isNews],
  );

  return useMemo(
    () =>
      all.filter(
        (outgoing) => !findArrived(outgoing, messagesAfter(messages, outgoing.lastMessageKey)),
      ),
    [all, messages],
  );
}

function useConversationEvents(
  { companyKey, messageThreadKey }: ThreadName,
  messages: MessageDto[],
  refresh: () => void,
) {
  const dispatch = useThunkDispatch();
  const whenInFront = useWhenInFront();
  const isThisThread = (key?: string) => key === String(messageThreadKey);
  const refreshReceipts = () => whenInFront(() => dispatch(refreshReadReceipts(messageThreadKey)));
  function refreshAll() {
    refresh();
    refreshReceipts();
  }

  useCountsChanged({ known: messages, companyKey, ask: refreshAll });
  useHubEvent('realTimeHub', 'Connected', refreshAll);
  const refreshOnceDue = useGrowingPauses({ known: messages, ask: refresh });
  useHubEvent('messagingHub', 'MessageChanged', (_companyKey, key) => {
    if (isThisThread(key)) refreshOnceDue();
  });
  useHubEvent('messagingHub', 'ReadReceiptChanged', (_companyKey, key) => {
    if (isThisThread(key)) refreshReceipts();
  });
  useHubEvent('uploadedAttachmentHub', 'VirusScanStatusChanged', (key) => {
    const isHere = messages.some(({ UploadedAttachmentKey }) => UploadedAttachmentKey === key);
    if (isHere) refresh();
  });
}
