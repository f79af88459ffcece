import { useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { BasicButton } from '../buttons/BasicButton';
import { DialogFrame } from '../modals/DialogFrame';
import { Sheet } from '../modals/Sheet';
import { DozaraText } from '../text/DozaraText';
import { appTheme } from '../theme/theme';
import { TimePicker } from './TimePicker';
import type { TimePickerModalProps } from './timePickerModalProps';
import { isTimeText } from './timeText';

/** Sets a time at the bottom of the screen. Android opens its own dialog in its place. */
export function TimePickerModal({
  isVisible,
  title,
  time,
  onSubmit,
  onCancel,
  submitButtonText = 'Set Time',
  ...pickerProps
}: TimePickerModalProps) {
  const [edited, setEdited] = useEditedTime(isVisible ? time : undefined);
  const cancel = () => onCancel(edited);

  return (
    <DialogFrame
      isVisible={isVisible}
      name={title ?? submitButtonText}
      onBackdropPress={cancel}
      onRequestClose={cancel}
      position="bottom"
    >
      <Sheet onCancel={cancel}>
        {title && (
          <View style={styles.header}>
            <DozaraText accessibilityRole="header" style={styles.title}>
              {title}
            </DozaraText>
          </View>
        )}
        <View style={styles.wheels}>
          <TimePicker {...pickerProps} onTimeChange={setEdited} time={edited} />
        </View>
        <View style={styles.actions}>
          <BasicButton
            backgroundColor={appTheme.colors.strong.success}
            disabled={!isTimeText(edited)}
            onPress={() => onSubmit(edited)}
            style={styles.button}
            textColor={appTheme.colors.white}
            title={submitButtonText}
          />
        </View>
      </Sheet>
    </DialogFrame>
  );
}

/** Starts anew from each time given, and with each opening. While the sheet closes, it stays as it was. */
function useEditedTime(given: string | undefined) {
  const [edited, setEdited] = useState(given ?? '0:00');
  const [start, setStart] = useState(given);
  if (given !== start) {
    setStart(given);
    if (given !== undefined) setEdited(given);
  }
  return [edited, setEdited] as const;
}

const styles = StyleSheet.create({
  header: {
    paddingHorizontal: 15,
    paddingBottom: 15,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#eee',
  },
  title: { fontSize: 17, fontWeight: '600' },
  wheels: {
    height: Platform.select({ ios: 230, default: 110 }),
    paddingHorizontal: 20,
    paddingVertical: 10,
  },
  actions: { padding: 15, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: '#aaa' },
  button: { marginHorizontal: 5, marginVertical: 2.5 },
});
