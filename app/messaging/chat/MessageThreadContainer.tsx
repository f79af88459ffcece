import { FailedPage } from 'app/kit';
import { type ScreenContext, useCloseScreen } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';

import { useMessagingArgs } from '../data/messagingArgs';
import { readMessageThreadKey } from '../state';
import { chatOptions } from './chatOptions';
import { MessageThread } from './MessageThread';

interface MessagesParams {
  /** Text, if it comes out of a link. */
  messageThreadKey?: number | string;
}

declare module 'app/session/place' {
  interface RouteParams {
    Messages: MessagesParams;
    NotificationCenterMessages: MessagesParams;
    MessageThreadDetails: MessagesParams;
  }
}

/** A pressed notification shows another conversation in the chat that is open. */
export function MessageThreadContainer({ route }: Pick<ScreenContext, 'route'>) {
  const { companyKey } = useMessagingArgs();
  const messageThreadKey = readMessageThreadKey(
    getNavParameters<MessagesParams>(route).messageThreadKey,
  );
  const closeScreen = useCloseScreen();

  if (messageThreadKey === undefined) {
    return <FailedPage buttonTitle="Back" message={GONE} onRetry={closeScreen} />;
  }
  return (
    <MessageThread
      key={`${companyKey} ${messageThreadKey}`}
      messageThreadKey={messageThreadKey}
      whenGone={<FailedPage buttonTitle="Back" message={GONE} onRetry={closeScreen} />}
    />
  );
}

const GONE = 'This conversation is no longer available.';

MessageThreadContainer.navigationOptions = chatOptions;
