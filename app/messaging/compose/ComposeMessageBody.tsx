import { useRecordName, useScreenQuestion } from 'app/answers';
import { ComposeFileLabel } from 'app/attachments';
import { eventEmitter, REVEAL_HIDDEN_DATA_EVENT } from 'app/foundation/appEvents';
import { countOf } from 'app/foundation/countOf';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  AboveKeyboard,
  appTheme,
  Bar,
  Colors,
  DozaraText,
  DozaraTextInput,
  FloatingSpinner,
  HeldWhileSending,
  lineBelow,
  NO_FOCUS_RING,
  readableWidth,
  SAID_BY_CONTROL,
} from 'app/kit';
import {
  detailsOptions,
  pop,
  push,
  RouteKey,
  type ScreenContext,
  useHeldBack,
  useNavEvents,
} from 'app/session/navigation';
import { back, getNavParameters } from 'app/session/place';
import { type ComponentRef, type ReactNode, useContext, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsWritingCovered, WritingCover } from '../chat/WritingCover';
import { useMessagingArgs } from '../data/messagingArgs';
import { LetterCount, MOST_LETTERS } from '../sending/LetterCount';
import { STUCK } from '../sending/stuckWords';
import {
  changeNewMessage,
  isMessageAttachmentsEnabled,
  isRecipientFilteringEnabled,
  isSendEmailFromMessagedEnabled,
  isWritten,
  useMessageThreadsQuery,
} from '../state';
import { ComposeButtons } from './ComposeButtons';
import type { ComposeMessageBodyParams } from './composeParams';
import { EmailCopy } from './EmailCopy';
import { RecipientCounter } from './RecipientCounter';
import { sendNewMessage } from './sendNewMessage';
import { useNewMessage } from './useNewMessage';

const MOST_LETTERS_OF_SUBJECT = 64;

/** What a new message says. It's there again until it was sent, or thrown away. */
export function ComposeMessageBody({ route }: Pick<ScreenContext, 'route'>) {
  const dispatch = useThunkDispatch();
  const { companyKey, name, draft, recipients } = useNewMessage(route);
  const { composeKey } = getNavParameters<ComposeMessageBodyParams>(route);
  useRecordName(nameMessage(recipients.map((one) => one.name)));
  const routeKey = useContext(RouteKey);
  const { subject = '', content, file, isSending = false } = draft;
  const isEmailOffered = useAppSelector(isSendEmailFromMessagedEnabled);
  const hasAttachments = useAppSelector(isMessageAttachmentsEnabled);
  const ask = useScreenQuestion();
  const contentInput = useRef<ComponentRef<typeof DozaraTextInput>>(null);
  const args = useMessagingArgs();
  const isCovered = useIsWritingCovered(!args.phiEnabled, isWritten(draft));
  // After a lost answer, only what was there before tells whether the message has arrived.
  useMessageThreadsQuery(args);

  useNavEvents({
    onNavigationButtonAction(action) {
      if (action !== 'DID_PRESS_SEND') return;
      if (isCovered) eventEmitter.emit(REVEAL_HIDDEN_DATA_EVENT);
      else dispatch(sendNewMessage({ companyKey, name, recipients, routeKey, composeKey, ask }));
    },
    // Closes the page from which one came here as well. What was written stays.
    onNavigationToCurrentTab() {
      if (!isSending) dispatch(composeKey ? back({ key: composeKey }) : pop(2));
    },
  });
  useHeldBack(isSending, () => {});

  return (
    <AboveKeyboard style={styles.page}>
      <View style={styles.column}>
        <HeldWhileSending isSending={isSending}>
          <Row label="To:">
            <Recipients names={recipients.map((one) => one.name)} />
          </Row>
          {draft.isMaybeSent && (
            <DozaraText style={styles.maybeSent}>
              {`${STUCK.unknown}. Check before you send it again.`}
            </DozaraText>
          )}
          {isCovered ? (
            <View style={styles.file}>
              <WritingCover />
            </View>
          ) : (
            <>
              <Row isField label="Subject:">
                <DozaraTextInput
                  accessibilityLabel="Subject"
                  autoFocus
                  maxLength={MOST_LETTERS_OF_SUBJECT}
                  onChangeText={(text) => dispatch(changeNewMessage(name, { subject: text }))}
                  onSubmitEditing={() => contentInput.current?.focus()}
                  placeholder="(optional)"
                  returnKeyType="next"
                  style={styles.subject}
                  submitBehavior="submit"
                  value={subject}
                />
              </Row>
              {file ? (
                <View style={styles.file}>
                  <ComposeFileLabel
                    id={file.id}
                    isMessageAttachmentsEnabled={hasAttachments}
                    isUploading={file.isUploading}
                    name={file.name}
                    onPressRemove={() => dispatch(changeNewMessage(name, { file: undefined }))}
                    type={file.filetype}
                  />
                </View>
              ) : (
                <DozaraTextInput
                  accessibilityLabel="Message"
                  maxLength={MOST_LETTERS}
                  multiline
                  onChangeText={(text) => dispatch(changeNewMessage(name, { content: text }))}
                  placeholder="Type your message here"
                  ref={contentInput}
                  style={styles.content}
                  value={content}
                />
              )}
            </>
          )}
          <Bar style={styles.end}>
            <LetterCount text={file ? '' : content} />
            {isEmailOffered && <EmailCopy emailCopy={draft.emailCopy} name={name} />}
          </Bar>
        </HeldWhileSending>
      </View>
      <FloatingSpinner isVisible={isSending} title="Sending..." />
    </AboveKeyboard>
  );
}

/** By those who get it: what it says may be about a patient. */
const nameMessage = ([first, ...others]: string[]) =>
  first && `To ${first}${others.length ? ` and ${countOf(others.length, 'other')}` : ''}`;

ComposeMessageBody.navigationOptions = (context: ScreenContext) => ({
  ...detailsOptions('New Message')(context),
  headerRight: () => <ComposeButtons route={context.route} />,
});

type RowProps = { label: string; isField?: boolean; children: ReactNode };

const Row = ({ label, isField, children }: RowProps) => (
  <View style={styles.row}>
    <DozaraText {...(isField && SAID_BY_CONTROL)} style={styles.label}>
      {label}
    </DozaraText>
    {children}
  </View>
);

function Recipients({ names }: { names: string[] }) {
  const dispatch = useThunkDispatch();
  const canReview = useAppSelector(isRecipientFilteringEnabled);
  const isOne = names.length === 1;
  return (
    <>
      {!isOne && (
        <RecipientCounter
          count={names.length}
          onPress={canReview ? () => dispatch(push('SelectedRecipients')) : undefined}
        />
      )}
      <DozaraText numberOfLines={isOne ? 1 : 2} style={styles.recipient}>
        {names.join(', ')}
      </DozaraText>
    </>
  );
}

const { darkText } = appTheme.colors;

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.White },
  column: { ...readableWidth, flex: 1 },
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 15,
    ...lineBelow,
  },
  label: { fontSize: 16, fontWeight: 'bold' },
  recipient: { flex: 1, fontSize: 16 },
  maybeSent: { padding: 15, color: appTheme.colors.letters.danger, ...lineBelow },
  subject: {
    flex: 1,
    minWidth: 0,
    height: 48,
    padding: 0,
    color: darkText,
    fontSize: 16,
    ...NO_FOCUS_RING,
  },
  file: { flex: 1, padding: 15 },
  content: {
    flex: 1,
    paddingVertical: 12,
    paddingHorizontal: 15,
    color: darkText,
    fontSize: 16,
    lineHeight: 22,
    textAlignVertical: 'top',
    ...NO_FOCUS_RING,
  },
  end: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 15,
  },
});
