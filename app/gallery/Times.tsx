/*
 * Shows the time picker inline and in a modal, in 12-hour and 24-hour form. Times travel as
 * 24-hour strings such as "19:30", whichever form is displayed.
 */
import { DozaraButton, TimePicker, TimePickerModal } from 'app/kit';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GalleryItem, GallerySection } from './GallerySection';

export function Times() {
  // Shared by both inline pickers, so a change in one shows up in the other.
  const [time, setTime] = useState('19:30');
  return (
    <GallerySection title="Times">
      <GalleryItem name="TimePicker: 12 hours, 24 hours">
        <View style={styles.picker}>
          <TimePicker onTimeChange={setTime} time={time} />
        </View>
        <View style={styles.picker}>
          <TimePicker is24Hours onTimeChange={setTime} time={time} />
        </View>
      </GalleryItem>
      <GalleryItem inRow name="TimePickerModal, in steps of 15 minutes">
        <ModalExample start="0:00" submitButtonText="Set Start Time" title="Start of the shift" />
        <ModalExample start="7:03" />
        <ModalExample is24Hours start="19:45" />
      </GalleryItem>
    </GallerySection>
  );
}

/**
 * `start` seeds the state, while the optional props go to the modal unchanged.
 */
type ModalExampleProps = {
  start: string;
  is24Hours?: boolean;
  title?: string;
  submitButtonText?: string;
};

/**
 * The chosen time is stored on submit alone; cancelling just closes the modal and the button keeps
 * its old title. The start "7:03" tries a time that lies between the 15-minute steps.
 */
function ModalExample({ start, ...props }: ModalExampleProps) {
  const [time, setTime] = useState(start);
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  return (
    <>
      <DozaraButton onPress={() => setIsOpen(true)} title={time} variant="outline" />
      <TimePickerModal
        {...props}
        increment={15}
        isVisible={isOpen}
        onCancel={close}
        onSubmit={(chosen) => {
          setTime(chosen);
          close();
        }}
        time={time}
      />
    </>
  );
}

const styles = StyleSheet.create({ picker: { height: 90 } });
