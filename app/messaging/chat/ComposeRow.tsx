import { ComposeFileLabel, FileAttachmentButton } from 'app/attachments';
import { FilePickerMode, FileValidationOptionSets } from 'app/attachments/state';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { Bar, Colors, readableWidth } from 'app/kit';
import { Keyboard, StyleSheet, View } from 'react-native';
import { createMessageReply, isSending, setFileAsAttached } from '../sending/createMessageReply';
import { LetterCount } from '../sending/LetterCount';
import { MaxRecipients, MessageRecipientsExceededWarning } from '../sending/recipientLimit';
import {
  changeMessageFile,
  getMessageDraft,
  getMessageFile,
  isMessageAttachmentsEnabled,
  type MessageThread,
  type OutgoingMessage,
  type ThreadName,
} from '../state';
import { MessageInput } from './MessageInput';
import { SendButton } from './SendButton';
import { useIsWritingCovered, WritingCover } from './WritingCover';

interface ComposeRowProps {
  name: ThreadName;
  /** Undefined while it isn't known whether one may answer. */
  thread: MessageThread | undefined;
  outgoing: OutgoingMessage[];
  /** Before that nobody would see what becomes of the next one. */
  areMessagesShown: boolean;
  isHidden: boolean;
  onSend: () => void;
}

/** A text or a file, never both. */
export function ComposeRow(props: ComposeRowProps) {
  const { name, thread, outgoing, areMessagesShown, isHidden, onSend } = props;
  const dispatch = useThunkDispatch();
  const draft = useAppSelector((state) => getMessageDraft(state, name));
  const hasAttachments = useAppSelector(isMessageAttachmentsEnabled);
  const selectedFile = useAppSelector((state) => getMessageFile(state, name));
  const mayReply = thread?.canUserReply === true;
  const isBusy = isSending(outgoing);
  const hasText = draft.trim() !== '';
  const isCovered = useIsWritingCovered(isHidden, draft !== '' || selectedFile !== undefined);
  const isReady = selectedFile ? Boolean(selectedFile.uploadedAttachmentKey) : hasText;
  const canSend = mayReply && areMessagesShown && isReady && !isCovered;

  function send() {
    if (!canSend || !thread) return;
    if (thread.userRecipients.length > MaxRecipients.MaxRecipients) {
      Keyboard.dismiss();
      MessageRecipientsExceededWarning(false);
      return;
    }
    if (selectedFile) dispatch(setFileAsAttached(name, selectedFile));
    else dispatch(createMessageReply(name, draft));
    onSend();
  }

  return (
    <Bar isBelowNewest style={styles.bar}>
      <View style={styles.row}>
        {hasAttachments && (
          <FileAttachmentButton
            disabled={!mayReply || selectedFile !== undefined || hasText}
            mode={FilePickerMode.Single}
            onSelectedFileStateChange={(file) => dispatch(changeMessageFile(name, file))}
            validationOptions={FileValidationOptionSets.Default}
          />
        )}
        <View style={[styles.box, thread && !mayReply && styles.closed]}>
          {renderContent()}
          <View style={styles.end}>
            <View style={styles.count}>
              <LetterCount text={isCovered ? '' : draft} />
            </View>
            <SendButton isBusy={isBusy} isEnabled={canSend} onPress={send} />
          </View>
        </View>
      </View>
    </Bar>
  );

  function renderContent() {
    if (isCovered) return <WritingCover />;
    if (!selectedFile) {
      return <MessageInput draft={draft} isEditable={mayReply} isSending={isBusy} name={name} />;
    }
    return (
      <View style={styles.file}>
        <ComposeFileLabel
          id={selectedFile.id}
          isMessageAttachmentsEnabled={hasAttachments}
          isUploading={selectedFile.isUploading}
          name={selectedFile.name}
          onPressRemove={() => dispatch(changeMessageFile(name, undefined))}
          type={selectedFile.filetype}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  bar: {
    padding: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.BorderColorGrey,
    backgroundColor: Colors.White,
  },
  /** Below its messages. */
  row: { ...readableWidth, flexDirection: 'row', alignItems: 'flex-end', gap: 4 },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    borderWidth: 1,
    borderColor: Colors.BorderColorGrey,
    borderRadius: 22,
    paddingLeft: 14,
  },
  /** Nobody may answer here. */
  closed: { backgroundColor: Colors.LightGrey },
  file: { flex: 1, minWidth: 0, paddingVertical: 4 },
  end: { alignItems: 'flex-end' },
  count: { paddingRight: 12 },
});
