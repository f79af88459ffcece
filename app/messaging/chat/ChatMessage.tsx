import { AttachmentFileLabel, AttachmentNameLabel } from 'app/attachments';
import { useAppSelector } from 'app/foundation/state';
import { appTheme, Colors, MessageText } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { isMessageAttachmentsEnabled, type MessageDto } from '../state';
import { type Alignment, ChatBubble } from './ChatBubble';

interface ChatMessageProps {
  alignment: Alignment;
  message: MessageDto;
  /** Said before it, on phones. */
  writer?: string;
  /** Nothing can be pressed then. */
  isHidden: boolean;
}

const SHARE_OF_ROW = 0.8;
/** The bubble's padding, the icon and a spinner. */
const BESIDE_FILE_NAME = 48 + 45;

export function ChatMessage({ alignment, message, writer, isHidden }: ChatMessageProps) {
  const linkColor = alignment === 'right' ? appTheme.colors.primary[900] : undefined;
  return (
    <ChatBubble
      alignment={alignment}
      style={{
        backgroundColor: alignment === 'right' ? '#bbb' : Colors.White,
        maxWidth: `${SHARE_OF_ROW * 100}%`,
      }}
    >
      {message.UploadedAttachmentKey ? (
        <SentFile isHidden={isHidden} linkColor={linkColor} message={message} writer={writer} />
      ) : (
        <MessageText
          html={message.Content}
          isPreview={isHidden}
          linkColor={linkColor}
          style={styles.text}
          writer={writer}
        />
      )}
    </ChatBubble>
  );
}

type SentFileProps = Omit<ChatMessageProps, 'alignment'> & { linkColor?: string };

function SentFile({ message, isHidden, linkColor, writer }: SentFileProps) {
  const { width } = useWindowDimensions();
  const { CompanyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const attachment = {
    name: message.UploadedAttachmentFilename ?? '',
    virusScanStatus: message.UploadedAttachmentVirusScanningStatus ?? undefined,
    uploadAttachmentKey: message.UploadedAttachmentKey ?? '',
    isMessageAttachmentsEnabled: useAppSelector(isMessageAttachmentsEnabled),
    linkColor,
    writer,
    labelTextStyle: { maxWidth: width * SHARE_OF_ROW - BESIDE_FILE_NAME },
  };
  return isHidden ? (
    <AttachmentNameLabel {...attachment} />
  ) : (
    <AttachmentFileLabel {...attachment} companyKey={CompanyKey} />
  );
}

const styles = StyleSheet.create({ text: { fontSize: 16, lineHeight: 21 } });
