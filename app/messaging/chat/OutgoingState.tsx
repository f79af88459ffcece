import { useScreenQuestion } from 'app/answers';
import { useThunkDispatch } from 'app/foundation/state';
import { appTheme, Bar, Colors, DozaraText, HeardText, hitSlop, TouchButton } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import { sendMessageAgain } from '../sending/createMessageReply';
import { STUCK } from '../sending/stuckWords';
import { forgetOutgoingMessage, type OutgoingMessage, type ThreadName } from '../state';

interface OutgoingStateProps {
  /** Without it the message is hidden: first it has to be unlocked, by a touch anywhere. */
  name?: ThreadName;
  outgoing: OutgoingMessage;
}

/** Below a message that the service doesn't have yet. */
export function OutgoingState({ name, outgoing: { id, state, reason } }: OutgoingStateProps) {
  if (state === 'arrived') return null;
  if (state === 'sending') return <DozaraText style={styles.sending}>Sending...</DozaraText>;
  return (
    <View style={styles.failure}>
      <HeardText kind="problem" style={styles.reason}>
        {`${STUCK[state]}. ${reason ?? ''}`}
      </HeardText>
      {name ? (
        <Ways id={id} name={name} />
      ) : (
        <DozaraText style={[styles.wayText, styles.locked]}>Unlock to send it again</DozaraText>
      )}
    </View>
  );
}

function Ways({ name, id }: { name: ThreadName; id: string }) {
  const dispatch = useThunkDispatch();
  const ask = useScreenQuestion();
  async function askToDelete() {
    const isCertain = await ask('Delete Message', 'What you wrote will be gone.', {
      okLabel: 'Delete',
      cancelLabel: 'Cancel',
    });
    if (isCertain) dispatch(forgetOutgoingMessage(name, id));
  }
  return (
    <Bar style={styles.ways}>
      <Way onPress={askToDelete} title="Delete" />
      <Way onPress={() => dispatch(sendMessageAgain(name, id))} title="Send Again" />
    </Bar>
  );
}

function Way({ title, onPress }: { title: string; onPress: () => void }) {
  return (
    <TouchButton hitSlop={hitSlop} onPress={onPress} style={styles.way}>
      <DozaraText style={styles.wayText}>{title}</DozaraText>
    </TouchButton>
  );
}

const styles = StyleSheet.create({
  sending: { marginRight: 12, color: Colors.DarkGrey, fontSize: 12, fontStyle: 'italic' },
  failure: { maxWidth: '80%', alignItems: 'flex-end', marginTop: 4, marginRight: 12 },
  reason: { color: Colors.Danger, fontSize: 13, lineHeight: 18, textAlign: 'right' },
  ways: { flexDirection: 'row', gap: 24 },
  way: { minHeight: 44, justifyContent: 'center' },
  locked: { marginTop: 4 },
  wayText: { color: appTheme.colors.letters.primary, fontSize: 15, fontWeight: 'bold' },
});
