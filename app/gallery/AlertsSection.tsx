import {
  AlertLevel,
  BasicButton,
  CommonDismissibleAlert,
  DismissibleAlert,
  DozaraModal,
  DozaraText,
  MaterialDialog,
} from 'app/kit';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

const LONG_TEXT =
  'Three of the days you picked are already full, and two more need an approval first. You can send the request as it stands and wait for an answer, or go back and pick other days. Days that are refused stay in your history, together with the reason, so that you can ask for them again later in the year.';

const alerts: Record<string, () => unknown> = {
  'Question with two buttons': () =>
    DismissibleAlert.alert(
      'Request Not Submitted',
      'Are you sure you wish to discard this request?',
    ),
  'Long text, long labels': () =>
    DismissibleAlert.alertCompat('Request for the whole of the summer holidays', LONG_TEXT, [
      { text: 'Keep editing the request' },
      { text: 'Send it and wait for approval' },
    ]),
  'Message with one button': () => DismissibleAlert.alertCompat(null, 'An error has occurred.'),
  'Text entry': () =>
    DismissibleAlert.prompt(
      'Edit Note',
      [{ text: 'Cancel' }, { text: 'Save' }],
      { subTitle: 'Everyone on this swap can read it.' },
      { defaultValue: 'Happy to swap back in May', maxLength: 200 },
    ),
  Information: () => CommonDismissibleAlert.showAlert('Clocked Out', LONG_TEXT, AlertLevel.Info),
  Acknowledgement: () =>
    CommonDismissibleAlert.showAlert(
      'PHI Acknowledgement',
      'This will send your message as an in-app message and an email.',
      AlertLevel.Info,
      { label: 'Acknowledge' },
      { label: 'Cancel' },
      true,
      true,
    ),
  Warning: () =>
    CommonDismissibleAlert.showAlert(
      'Daylight Saving',
      'The hour from 1:00 to 2:00 happens twice on this day. Did you work the first one?',
      AlertLevel.Warning,
      { label: 'Yes' },
      { label: 'No' },
    ),
  'Danger with text entry': () =>
    CommonDismissibleAlert.showAlert(
      'Discard Edit',
      'Tell your manager why.',
      AlertLevel.Danger,
      { label: 'Discard' },
      { label: 'Keep' },
      false,
      true,
      true,
      250,
    ),
  'Two alerts at once': () => {
    DismissibleAlert.alert('First', 'It stays until it is answered itself.');
    CommonDismissibleAlert.showAlert('Second', 'On top of the first.', AlertLevel.Danger);
  },
};

export function AlertsSection() {
  const [openDialog, setOpenDialog] = useState<'material' | 'information' | null>(null);
  const close = () => setOpenDialog(null);
  return (
    <View style={styles.buttons}>
      {Object.entries(alerts).map(([name, open]) => (
        <BasicButton key={name} onPress={open} style={styles.button} title={name} />
      ))}
      <BasicButton
        onPress={() => setOpenDialog('material')}
        style={styles.button}
        title="Dialog of a screen"
      />
      <BasicButton
        onPress={() => setOpenDialog('information')}
        style={styles.button}
        title="Sheet of information"
      />
      <MaterialDialog
        onCancel={close}
        onOk={close}
        scrolled
        title="Choose a reason"
        visible={openDialog === 'material'}
      >
        <DozaraText>{`${LONG_TEXT}\n\n${LONG_TEXT}\n\n${LONG_TEXT}`}</DozaraText>
      </MaterialDialog>
      <DozaraModal
        accessibilityLabel="Additional Schedule Information"
        isOpen={openDialog === 'information'}
        onClose={close}
        size="xl"
      >
        <DozaraModal.Content>
          <DozaraModal.CloseButton />
          <DozaraModal.Header>
            <DozaraText style={styles.dialogTitle}>Additional Schedule Information</DozaraText>
          </DozaraModal.Header>
          <DozaraModal.Body>
            <DozaraText>{LONG_TEXT}</DozaraText>
          </DozaraModal.Body>
        </DozaraModal.Content>
      </DozaraModal>
    </View>
  );
}

const styles = StyleSheet.create({
  dialogTitle: { fontSize: 17, fontWeight: '600' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  button: { paddingHorizontal: 14, borderWidth: 1, borderColor: '#ccc' },
});
