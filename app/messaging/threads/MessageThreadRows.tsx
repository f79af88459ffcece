import type { ListRenderItemInfo } from '@shopify/flash-list';
import { ArchivableList } from 'app/answers';
import { countOf } from 'app/foundation/countOf';
import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  CenteredSpinner,
  Colors,
  FailedBanner,
  FailedPage,
  InformationBar,
  missingRows,
  NothingHere,
  ProgressBar,
} from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { describeError } from 'app/session/server';
import { getCurrentUser } from 'app/session/users';
import { useCallback, useMemo } from 'react';
import { useMessagingArgs } from '../data/messagingArgs';
import { type MessageThread, type MessageThreads, sortedMessageThreads } from '../state';
import { MessageThreadRow, type ThreadRowLook } from './MessageThreadRow';
import { getNamesOfOthers } from './members';
import { openMessageThread } from './openMessageThread';
import { useFollowingThreads } from './useFollowingThreads';

type MessageThreadRowsProps = {
  threads: MessageThreads;
  /** So many more can't be shown. */
  missing: number;
  /** On their way to the other list. */
  heldKeys: ReadonlySet<number>;
  isInArchive: boolean;
  isSelecting: boolean;
  onSelecting: (isSelecting: boolean) => void;
  onMove: (keys: number[]) => void;
  onRefresh: () => void;
};

export function MessageThreadRows({ threads, missing, ...props }: MessageThreadRowsProps) {
  const { isInArchive, isSelecting, onMove } = props;
  const sorted = useMemo(() => sortedMessageThreads(threads), [threads]);
  const items = useMemo(
    () => sorted.filter(({ isArchived }) => Boolean(isArchived) === isInArchive),
    [sorted, isInArchive],
  );
  const { isAsking, error, askAgain, askForMore } = useFollowingThreads(items.length);
  const look = useRowLook({ isInArchive, isSelecting, onMove });
  const renderItem = useCallback(
    ({ item }: ListRenderItemInfo<MessageThread>) => <MessageThreadRow {...look} thread={item} />,
    [look],
  );
  const { userKey } = look;
  const getItemLabel = useCallback(
    (thread: MessageThread) => thread.subject || getNamesOfOthers(thread, userKey).join(', '),
    [userKey],
  );

  const notice = missingRows(missing, 'conversation') ?? (isInArchive ? undefined : news(sorted));
  const retry = { message: describeError(error), onRetry: askAgain };
  return (
    <ArchivableList
      {...props}
      footer={
        error ? (
          <FailedBanner {...retry} />
        ) : isAsking ? (
          <ProgressBar color={Colors.Blue} />
        ) : undefined
      }
      getItemLabel={getItemLabel}
      header={notice}
      items={items}
      keyOf={keyOf}
      onEndReached={askForMore}
      renderItem={renderItem}
    >
      {error ? (
        <FailedPage {...retry} />
      ) : isAsking ? (
        <CenteredSpinner backgroundColor={Colors.White} />
      ) : (
        (notice ?? <NothingHere text={isInArchive ? 'No Archived Messages' : 'No Messages'} />)
      )}
    </ArchivableList>
  );
}

/** The badge counts what others answer there, too. */
function news(threads: MessageThread[]) {
  const unread = threads.filter((one) => one.isArchived && one.hasUnreadMessages).length;
  return unread > 0 ? (
    <InformationBar text={`${countOf(unread, 'unread conversation')} in the archive`} />
  ) : undefined;
}

const keyOf = (thread: MessageThread) => thread.messageThreadKey;

/** Stays the same, or every row is drawn anew. */
function useRowLook({
  isInArchive,
  isSelecting,
  onMove,
}: Pick<ThreadRowLook, 'isInArchive' | 'isSelecting' | 'onMove'>): ThreadRowLook {
  const dispatch = useThunkDispatch();
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const userKey = useAppSelector(getCurrentUser)?.UserKey;
  const isLocked = !useMessagingArgs().phiEnabled;
  const isCounted = useIsOn(FeatureKey.MobileMessageRecipientFilteringAndEditing);
  return useMemo(
    () => ({
      company,
      userKey,
      isInArchive,
      isSelecting,
      isLocked,
      isCounted,
      onPress: (key) => dispatch(openMessageThread(key)),
      onMove,
    }),
    [company, userKey, isInArchive, isSelecting, isLocked, isCounted, dispatch, onMove],
  );
}
