import { ThisRecord } from 'app/answers';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { appTheme, DozaraText, PageScroll, SettingsHeading, TouchButton } from 'app/kit';
import { detailsOptions, pop, type ScreenContext, useWhenInFront } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { getCurrentUser } from 'app/session/users';
import { StyleSheet, View } from 'react-native';
import { useMessagingArgs } from '../data/messagingArgs';
import {
  idOfRecipient,
  type MessageThread,
  readMessageThreadKey,
  useMessageThreadQuery,
} from '../state';
import { archiveMessageThread } from './archiveMessageThreads';
import { getMembers, isSelf } from './members';

/** Who reads along, and the way into the archive. It lies over the chat. */
export function MessageThreadDetails({ route }: Pick<ScreenContext, 'route'>) {
  const params = getNavParameters<{ messageThreadKey?: unknown }>(route);
  const messageThreadKey = readMessageThreadKey(params.messageThreadKey) ?? 0;
  const query = useMessageThreadQuery({ ...useMessagingArgs(), messageThreadKey });
  return (
    <ThisRecord name="conversation" query={query}>
      {(thread) => <Details thread={thread} />}
    </ThisRecord>
  );
}

MessageThreadDetails.navigationOptions = detailsOptions('Messages');

function Details({ thread }: { thread: MessageThread }) {
  const dispatch = useThunkDispatch();
  const whenInFront = useWhenInFront();
  const { companyKey } = useMessagingArgs();
  const userKey = useAppSelector(getCurrentUser)?.UserKey;
  const members = getMembers(thread);

  function archive() {
    whenInFront(() => {
      dispatch(archiveMessageThread(companyKey, thread.messageThreadKey, !thread.isArchived));
      // The chat closes as well: the list shows where it went.
      dispatch(pop(2));
    });
  }
  return (
    <PageScroll style={styles.page}>
      <SettingsHeading text={`MEMBERS (${members.length})`} />
      {members.map((one) => (
        <View key={idOfRecipient(one)} style={styles.row}>
          <DozaraText style={styles.text}>
            {isSelf(one, userKey) ? `${one.name} (You)` : one.name}
          </DozaraText>
        </View>
      ))}
      <SettingsHeading text="OPTIONS" />
      <TouchButton onPress={archive} style={styles.row}>
        <DozaraText style={[styles.text, styles.action]}>
          {thread.isArchived ? 'Unarchive' : 'Archive'}
        </DozaraText>
      </TouchButton>
    </PageScroll>
  );
}

const { coolGray, darkText, letters, white } = appTheme.colors;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: coolGray[100] },
  row: {
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: coolGray[200],
    backgroundColor: white,
  },
  text: { color: darkText, fontSize: 16 },
  action: { color: letters.primary },
});
