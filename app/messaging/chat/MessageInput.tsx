import { useThunkDispatch } from 'app/foundation/state';
import { appTheme, DozaraTextInput, NO_FOCUS_RING } from 'app/kit';
import { useHeightOfText } from 'app/platform/screen/useHeightOfText';
import { Platform, StyleSheet } from 'react-native';
import { MOST_LETTERS } from '../sending/LetterCount';
import { changeMessageDraft, type ThreadName } from '../state';

interface MessageInputProps {
  name: ThreadName;
  draft: string;
  isEditable: boolean;
  isSending: boolean;
}

export function MessageInput(props: MessageInputProps) {
  const { name, draft, isEditable, isSending } = props;
  const dispatch = useThunkDispatch();
  return (
    <DozaraTextInput
      {...useHeightOfText(draft)}
      accessibilityLabel="Message"
      // Android's keyboard would put the word that it corrects back into the emptied input.
      autoCorrect={Platform.OS === 'ios' || !isSending}
      editable={isEditable}
      maxLength={MOST_LETTERS}
      multiline
      onChangeText={(text) => dispatch(changeMessageDraft(name, text))}
      placeholder="Type here"
      style={styles.input}
      submitBehavior="newline"
      testID="messageInput"
      value={draft}
    />
  );
}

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
});
