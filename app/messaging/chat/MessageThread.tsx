import { Answered } from 'app/answers';
import { useAppSelector } from 'app/foundation/state';
import {
  AboveKeyboard,
  CenteredSpinner,
  Colors,
  FailedBanner,
  type KeptPlace,
  missingRows,
} from 'app/kit';
import { describeError } from 'app/session/server';
import { getCurrentUser } from 'app/session/users';
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useMessagingArgs } from '../data/messagingArgs';
import { ComposeRow } from './ComposeRow';
import { Conversation } from './Conversation';
import { useConversation } from './useConversation';
import { useFirstNewMessage } from './useFirstNewMessage';
import { useThread } from './useThread';

interface MessageThreadProps {
  messageThreadKey: number;
  whenGone: ReactNode;
}

/** One conversation, with all that belongs to a visit of it. */
export function MessageThread({ messageThreadKey, whenGone }: MessageThreadProps) {
  const args = useMessagingArgs();
  const { thread: name, receipts, messages, outgoing } = useConversation(messageThreadKey);
  const threadQuery = useThread({ ...args, messageThreadKey }, messages.fulfilledTimeStamp);
  // Hiding patient data asks for it anew, and must not take the keyboard away.
  const thread = threadQuery.data ?? undefined;
  const isGone = threadQuery.data === null;
  const userKey = useAppSelector(getCurrentUser)?.UserKey;
  const firstNewKey = useFirstNewMessage(receipts, messages, userKey);
  const place: KeptPlace<string> = useRef(undefined);
  const [hasSentMessage, setHasSentMessage] = useState(false);

  if (isGone && !threadQuery.isFetching) return whenGone;
  return (
    <AboveKeyboard style={styles.screen}>
      <Answered
        query={quietly(messages)}
        whileLoading={<CenteredSpinner backgroundColor={Colors.LightBlueGray} />}
      >
        {({ items, missing }) => (
          <>
            {missingRows(missing, 'message')}
            <Conversation
              firstNewKey={hasSentMessage ? undefined : firstNewKey}
              isHidden={!args.phiEnabled}
              messages={items}
              name={name}
              place={place}
              receipts={receipts}
              thread={thread}
              outgoing={outgoing}
            />
          </>
        )}
      </Answered>
      {!thread && threadQuery.isError && !threadQuery.isFetching ? (
        <FailedBanner message={describeError(threadQuery.error)} onRetry={threadQuery.refetch} />
      ) : (
        <ComposeRow
          areMessagesShown={messages.currentData !== undefined}
          isHidden={!args.phiEnabled}
          name={name}
          onSend={() => setHasSentMessage(true)}
          thread={thread}
          outgoing={outgoing}
        />
      )}
    </AboveKeyboard>
  );
}

/** A chat asks again all the time: only the first time is worth a spinner. */
const quietly = <Query extends { currentData?: unknown; isFetching: boolean }>(query: Query) => ({
  ...query,
  isFetching: query.isFetching && query.currentData === undefined,
});

const styles = StyleSheet.create({ screen: { backgroundColor: Colors.LightBlueGray } });
