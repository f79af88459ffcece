import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  AccessibleTitle,
  Colors,
  HeaderMenuButton,
  IconType,
  NavigationOptions,
  TitleWithLine,
} from 'app/kit';
import { BackButton, navigate, type ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { getCurrentUser } from 'app/session/users';
import { useMessagingArgs } from '../data/messagingArgs';
import { readMessageThreadKey, useMessageThreadQuery } from '../state';
import { describeReaders } from '../threads/members';

const TITLE = 'Messages';

export const chatOptions = (context: ScreenContext) => {
  const params = getNavParameters<{ messageThreadKey?: unknown }>(context.route);
  const messageThreadKey = readMessageThreadKey(params.messageThreadKey);
  return {
    ...NavigationOptions(TITLE, 'comments-o')(context),
    headerLeft: () => <BackButton />,
    headerTitle: () =>
      messageThreadKey === undefined ? (
        <Title />
      ) : (
        <TitleOfThread messageThreadKey={messageThreadKey} />
      ),
    headerRight: () =>
      messageThreadKey === undefined ? null : <DetailsButton messageThreadKey={messageThreadKey} />,
  };
};

type OfThread = { messageThreadKey: number };

/** Whoever writes has to see who reads it. */
function TitleOfThread({ messageThreadKey }: OfThread) {
  const { data: thread } = useMessageThreadQuery({ ...useMessagingArgs(), messageThreadKey });
  const userKey = useAppSelector(getCurrentUser)?.UserKey;
  return <Title readers={thread ? describeReaders(thread, userKey) : undefined} />;
}

function Title({ readers }: { readers?: string }) {
  return (
    <TitleWithLine line={readers}>
      <AccessibleTitle
        headerTitleStyle={{ marginBottom: 0, color: Colors.White }}
        testProperty={`Header:${TITLE}`}
        title={TITLE}
      />
    </TitleWithLine>
  );
}

function DetailsButton({ messageThreadKey }: OfThread) {
  const dispatch = useThunkDispatch();
  const { data: thread } = useMessageThreadQuery({ ...useMessagingArgs(), messageThreadKey });
  if (thread === null) return null;
  return (
    <HeaderMenuButton
      accessibilityLabel="Details"
      iconName="ellipsis-h"
      iconType={IconType.FontAwesome5}
      onPress={() => dispatch(navigate('MessageThreadDetails', { params: { messageThreadKey } }))}
      testProperty="Messages:Details"
    />
  );
}
