import {
  ComposeFileLabel,
  type FileAttachment,
  FileAttachmentButton,
  FilePickerMode,
  FileValidationOptionSets,
  isAttached,
} from 'app/attachments';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  Colors,
  DozaraIcon,
  FontAwesomeIconNames,
  IconColorType,
  IconStyle,
  IconType,
  MIN_TOUCH_SIZE,
  ProgressBar,
  TouchButton,
} from 'app/kit';
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { createMessageReply, isSending, setFileAsAttached } from '../sending/createMessageReply';
import { MaxRecipients, MessageRecipientsExceededWarning } from '../sending/recipientLimit';
import {
  getMessageDraft,
  isMessageAttachmentsEnabled,
  type MessageThread,
  type ThreadName,
  type UnsentMessage,
} from '../state';
import { MessageInput } from './MessageInput';

interface ComposeRowProps {
  name: ThreadName;
  /** Undefined while it isn't known whether one may answer. */
  thread: MessageThread | undefined;
  unsent: UnsentMessage[];
  isHidden: boolean;
  onSend: () => void;
}

/** A text or a file, never both. */
export function ComposeRow({ name, thread, unsent, isHidden, onSend }: ComposeRowProps) {
  const dispatch = useThunkDispatch();
  const draft = useAppSelector((state) => getMessageDraft(state, name));
  const hasAttachments = useAppSelector(isMessageAttachmentsEnabled);
  const [selectedFile, setSelectedFile] = useState<FileAttachment>();
  const mayReply = thread?.canUserReply === true;
  const isBusy = isSending(unsent);
  const hasText = draft.trim() !== '';
  const canSend =
    mayReply && (selectedFile ? Boolean(selectedFile.uploadedAttachmentKey) : hasText);

  function send() {
    if (!canSend || !thread) return;
    if (thread.userRecipients.length > MaxRecipients.MaxRecipients) {
      Keyboard.dismiss();
      MessageRecipientsExceededWarning(false);
      return;
    }
    if (selectedFile) dispatch(setFileAsAttached(name, selectedFile));
    else dispatch(createMessageReply(name, draft));
    setSelectedFile(undefined);
    onSend();
  }

  return (
    <View style={styles.row}>
      {hasAttachments && (
        <FileAttachmentButton
          disabled={!mayReply || selectedFile !== undefined || hasText}
          mode={FilePickerMode.Single}
          onSelectedFileStateChange={(file) => setSelectedFile(isAttached(file) ? file : undefined)}
          style={styles.attach}
          validationOptions={FileValidationOptionSets.Default}
        />
      )}
      <View style={styles.box}>
        {selectedFile ? (
          <View style={styles.file}>
            <ComposeFileLabel
              isMessageAttachmentsEnabled={hasAttachments}
              isUploading={selectedFile.isUploading}
              name={selectedFile.name}
              onPressRemove={() => setSelectedFile(undefined)}
              type={selectedFile.filetype}
            />
          </View>
        ) : (
          <MessageInput
            draft={draft}
            isEditable={mayReply}
            isHidden={isHidden}
            isSending={isBusy}
            name={name}
          />
        )}
        {isBusy ? (
          <View style={styles.send}>
            <ProgressBar />
          </View>
        ) : (
          <TouchButton
            accessibilityLabel="Send"
            disabled={!canSend}
            hitSlop={10}
            onPress={send}
            style={styles.send}
          >
            <DozaraIcon
              fa5Style={IconStyle.Solid}
              iconColor={canSend ? IconColorType.PRIMARY : IconColorType.DISABLED}
              iconName={FontAwesomeIconNames.SendMessage}
              iconSize={6}
              iconType={IconType.FontAwesome5Pro}
            />
          </TouchButton>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 4,
    padding: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.BorderColorGrey,
    backgroundColor: Colors.White,
  },
  attach: {
    width: MIN_TOUCH_SIZE,
    height: MIN_TOUCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    borderWidth: 1,
    borderColor: Colors.BorderColorGrey,
    borderRadius: 22,
    paddingLeft: 14,
  },
  file: { flex: 1, minWidth: 0 },
  send: {
    width: MIN_TOUCH_SIZE,
    height: MIN_TOUCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
