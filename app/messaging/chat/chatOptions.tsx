import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  AccessibleTitle,
  Colors,
  DozaraText,
  HeaderMenuButton,
  IconType,
  NavigationOptions,
  titleStyles,
} from 'app/kit';
import { BackButton, navigate, type ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { getCurrentUser } from 'app/session/users';
import { StyleSheet, View } from 'react-native';
import { useMessagingArgs } from '../data/messagingArgs';
import { getMessageThreadTitle, readMessageThreadKey, useMessageThreadQuery } from '../state';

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

/** Whoever writes has to see to whom. */
function TitleOfThread({ messageThreadKey }: OfThread) {
  const { data: thread } = useMessageThreadQuery({ ...useMessagingArgs(), messageThreadKey });
  const userKey = useAppSelector(getCurrentUser)?.UserKey;
  const name = thread ? getMessageThreadTitle(thread, userKey) : TITLE;
  return <Title name={name === TITLE ? undefined : name} />;
}

function Title({ name }: { name?: string }) {
  return (
    <View style={[styles.title, titleStyles.lines]}>
      <AccessibleTitle
        headerTitleStyle={{ marginBottom: 0, color: Colors.White }}
        testProperty={`Header:${TITLE}`}
        title={TITLE}
      />
      {name ? (
        <DozaraText numberOfLines={1} style={[styles.name, titleStyles.line]}>
          {name}
        </DozaraText>
      ) : null}
    </View>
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

const styles = StyleSheet.create({
  title: { flexShrink: 1 },
  name: { color: Colors.White, fontSize: 13 },
});
