import { useScreenQuestion } from 'app/answers';
import { useThunkDispatch } from 'app/foundation/state';
import { AlertLevel, DozaraSwitch, DozaraText, SAID_BY_CONTROL } from 'app/kit';
import { useEffect, useEffectEvent } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { changeNewMessage, type NewMessageDraft } from '../state';

const LABEL = 'Email + Dozara Message';
const ACKNOWLEDGEMENT =
  'This will send your message as an in-app message and an email. By sending this message as an email, I confirm to have not entered any form of protected health information (PHI).';

type EmailCopyProps = { name: string } & Pick<NewMessageDraft, 'emailCopy'>;

/** Mail is read outside the app: the person first has to say that it names no patient. */
export function EmailCopy({ name, emailCopy }: EmailCopyProps) {
  const dispatch = useThunkDispatch();
  const ask = useScreenQuestion();
  const answer = (next: NewMessageDraft['emailCopy']) =>
    dispatch(changeNewMessage(name, { emailCopy: next }));

  const askAnew = useEffectEvent(() => {
    if (emailCopy) answer(undefined);
  });
  useEffect(function forgetEarlierVisit() {
    // What was accepted then says nothing of what is written now.
    askAnew();
  }, []);

  async function toggle() {
    Keyboard.dismiss();
    if (emailCopy) {
      answer(undefined);
      return;
    }
    answer('asked');
    const isAccepted = await ask('PHI Acknowledgement', ACKNOWLEDGEMENT, {
      level: AlertLevel.Info,
      okLabel: 'Accept',
      cancelLabel: 'Cancel',
    });
    answer(isAccepted ? 'accepted' : undefined);
  }

  return (
    <View style={styles.row}>
      <DozaraText {...SAID_BY_CONTROL}>{LABEL}</DozaraText>
      <DozaraSwitch isChecked={emailCopy !== undefined} label={LABEL} onToggle={toggle} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 50, flexDirection: 'row', alignItems: 'center', gap: 10 },
});
