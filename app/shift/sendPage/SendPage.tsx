import { useThunkDispatch } from 'app/foundation/state';
import {
  Colors,
  CommonKeyboardAwareScrollView,
  DozaraText,
  EntryRow,
  FontAwesome5ProIconNames,
  NamedStaff,
  useFormFocus,
} from 'app/kit';
import { useNameOfEntry } from 'app/schedule';
import type { ScheduleEntryDetail } from 'app/schedule/state';
import { useNavItemsInfoOrThrow } from 'app/session/navItems';
import {
  detailsOptions,
  type ScreenContext,
  useCloseScreen,
  useDiscardQuestion,
  useHeaderAction,
} from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type PageDraft, type SendPageParams, sendPageTo } from './sendPageTo';

/** A short message to the pager of whoever has an entry. */
export function SendPage({ route }: Pick<ScreenContext, 'route'>) {
  const params = getNavParameters<SendPageParams>(route) as SendPageParams;
  const { scheduleEntry, draft } = params;
  // The screen may be open already, with another page.
  const key = `${scheduleEntry.ScheduleKey} ${draft !== undefined}`;
  return <PageForm key={key} params={params} />;
}

SendPage.navigationOptions = detailsOptions('Send Page', 'ScheduleEntryDetails:Back');

const NOTHING_TYPED: PageDraft = { fromName: '', callbackNumber: '', location: '', message: '' };
const DISCARD = {
  title: 'Page Not Sent',
  message: 'Are you sure you wish to discard this page?',
};

function PageForm({ params }: { params: SendPageParams }) {
  const { scheduleEntry } = params;
  const recipientNumber = findBasePager(scheduleEntry);
  useNameOfEntry(scheduleEntry);
  const maxMessageLength = useNavItemsInfoOrThrow().PagerSettings?.MaxMessageLength ?? 0;
  const [draft, setDraft] = useState(params.draft ?? NOTHING_TYPED);
  const { callbackNumber, message } = draft;
  const isComplete = callbackNumber !== '' && message.length <= maxMessageLength;

  useHeaderAction({
    title: 'Send',
    iconName: FontAwesome5ProIconNames.SendMessage,
    isEnabled: isComplete && recipientNumber !== undefined,
    onPress: useSendOnce(params, draft),
  });
  useDiscardQuestion(Object.values(draft).some(Boolean), DISCARD);

  const { inputOf, numberOf, iOSKeyboardToolbarProps } = useFormFocus();
  const write = (field: keyof PageDraft) => (text: string) =>
    setDraft((current) => ({ ...current, [field]: text }));

  return (
    <View style={styles.page}>
      <View style={styles.warning}>
        <DozaraText style={styles.warningText}>
          Do not enter any form of Protected Health Information (PHI)
        </DozaraText>
      </View>
      <CommonKeyboardAwareScrollView iOSKeyboardToolbarProps={iOSKeyboardToolbarProps}>
        <EntryRow label="To">
          <NamedStaff staff={scheduleEntry.StaffMember} />
        </EntryRow>
        <EntryRow label="Recipient Number" value={recipientNumber} />
        <EntryRow
          {...inputOf(2)}
          isMaxLengthEnforced
          label="From"
          maxInputLength={20}
          onChangeText={write('fromName')}
          placeholder="Optional..."
          value={draft.fromName}
        />
        <EntryRow
          {...numberOf(3)}
          isMaxLengthEnforced
          label="Call Back Number"
          maxInputLength={10}
          onChangeText={write('callbackNumber')}
          placeholder="Required"
          value={callbackNumber}
        />
        <EntryRow
          {...inputOf(4)}
          isMaxLengthEnforced
          label="Location"
          maxInputLength={20}
          onChangeText={write('location')}
          placeholder="Optional..."
          subLabel="Please include room number"
          value={draft.location}
        />
        <EntryRow
          {...inputOf(5)}
          isExpanded={message !== ''}
          isMultiline
          label="Message"
          maxInputLength={maxMessageLength}
          onChangeText={write('message')}
          placeholder="Optional..."
          subLabel={`${message.length}/${maxMessageLength} Character Limit`}
          value={message}
        />
      </CommonKeyboardAwareScrollView>
    </View>
  );
}

/** The page closes before the answer, so that a second press finds nothing to send. */
function useSendOnce(params: SendPageParams, draft: PageDraft) {
  const dispatch = useThunkDispatch();
  const closeScreen = useCloseScreen();
  const isSent = useRef(false);
  return function sendOnce() {
    if (isSent.current) return;
    isSent.current = true;
    dispatch(sendPageTo(params, draft));
    closeScreen();
  };
}

function findBasePager({ StaffMember }: ScheduleEntryDetail): string | undefined {
  return StaffMember.PhoneNumbers.find(({ Type, IsBaseNumber }) => Type === 'Pager' && IsBaseNumber)
    ?.Number;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  warning: { paddingHorizontal: 15, paddingVertical: 10, backgroundColor: Colors.TintDanger },
  warningText: { color: Colors.Danger, fontStyle: 'italic', textAlign: 'center' },
});
