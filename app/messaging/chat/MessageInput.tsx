import { eventEmitter, REVEAL_HIDDEN_DATA_EVENT } from 'app/foundation/appEvents';
import { useThunkDispatch } from 'app/foundation/state';
import { appTheme, DozaraText, DozaraTextInput, NO_FOCUS_RING, TouchButton } from 'app/kit';
import { useState } from 'react';
import { Platform, StyleSheet, type TextStyle } from 'react-native';
import { changeMessageDraft, type ThreadName } from '../state';

interface MessageInputProps {
  name: ThreadName;
  draft: string;
  isEditable: boolean;
  isSending: boolean;
  isHidden: boolean;
}

const MOST_LETTERS = 1000;

export function MessageInput(props: MessageInputProps) {
  const { name, draft, isEditable, isSending, isHidden } = props;
  const dispatch = useThunkDispatch();
  const isCovered = useIsDraftCovered(draft, isHidden);

  if (isCovered) {
    return (
      <TouchButton onPress={() => eventEmitter.emit(REVEAL_HIDDEN_DATA_EVENT)} style={styles.cover}>
        <DozaraText style={styles.coverText}>Unlock to see what you wrote</DozaraText>
      </TouchButton>
    );
  }
  return (
    <DozaraTextInput
      accessibilityLabel="Message"
      // Android's keyboard would put the word that it corrects back into the emptied input.
      autoCorrect={Platform.OS === 'ios' || !isSending}
      editable={isEditable}
      maxLength={MOST_LETTERS}
      multiline
      onChangeText={(text) => dispatch(changeMessageDraft(name, text))}
      placeholder="Type here"
      style={[styles.input, GROWS_WITH_TEXT]}
      submitBehavior="newline"
      testID="messageInput"
      value={draft}
    />
  );
}

/** What was written before patient data were hidden may name a patient. */
function useIsDraftCovered(draft: string, isHidden: boolean): boolean {
  const [wasHidden, setWasHidden] = useState(false);
  const [isCovered, setIsCovered] = useState(false);
  if (wasHidden !== isHidden) {
    setWasHidden(isHidden);
    setIsCovered(isHidden && draft !== '');
  }
  return isCovered;
}

/** Phones do so by themselves. */
const GROWS_WITH_TEXT = Platform.select({
  web: { fieldSizing: 'content' } as TextStyle,
  default: undefined,
});

const styles = StyleSheet.create({
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    maxHeight: 132,
    paddingTop: 11,
    paddingBottom: 11,
    color: appTheme.colors.darkText,
    fontSize: 16,
    lineHeight: 21,
    ...NO_FOCUS_RING,
  },
  cover: { flex: 1, minHeight: 44, justifyContent: 'center' },
  coverText: { color: appTheme.colors.muted[500], fontSize: 16 },
});
