import {
  BarButton,
  ButtonBar,
  CommonKeyboardAwareScrollView,
  CommonNotes,
  DozaraActionSheet,
  DozaraToast,
  formatTimeComponent,
  ObjectDetailCheckboxRow,
  StandardActionButton,
  TimePickerModal,
  useFormFocus,
} from 'app/kit';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GalleryItem, GallerySection } from './GallerySection';

const REASONS = ['Appointment', 'Training', 'Other'].map((label) => ({ label }));
const NOTHING_ASKED = { start: '7:00', reason: '', isUnpaid: false, notes: '' };

/** How a page lets one fill in a form. */
export function AskingForHours() {
  const [draft, setDraft] = useState(NOTHING_ASKED);
  const [picker, setPicker] = useState<'start' | 'reason'>();
  const { notesOf, iOSKeyboardToolbarProps } = useFormFocus();
  const change = (changed: Partial<typeof draft>) =>
    setDraft((known) => ({ ...known, ...changed }));
  const close = () => setPicker(undefined);

  return (
    <GallerySection title="A whole form">
      <GalleryItem name="Rows, pickers and a bar at the end">
        <View style={styles.page}>
          <CommonKeyboardAwareScrollView iOSKeyboardToolbarProps={iOSKeyboardToolbarProps}>
            <StandardActionButton
              onPress={() => setPicker('start')}
              title={`From ${formatTimeComponent(draft.start, 'h:mm A')}`}
              variant="formControl"
            />
            <StandardActionButton
              onPress={() => setPicker('reason')}
              title={draft.reason || 'Reason'}
              variant="formControl"
            />
            <ObjectDetailCheckboxRow
              label="Unpaid"
              onClickEvent={() => change({ isUnpaid: !draft.isUnpaid })}
              value={draft.isUnpaid}
            />
            <CommonNotes
              {...notesOf(0)}
              label="Request Notes"
              maxLength={200}
              notes={draft.notes}
              onNotesChange={(notes) => change({ notes })}
              placeHolderText="Optional"
            />
          </CommonKeyboardAwareScrollView>
          <ButtonBar missing={draft.reason ? undefined : 'Select a reason'}>
            <BarButton
              disabled={draft.reason === ''}
              onPress={() => {
                DozaraToast.show({ title: 'Request Submitted' });
                setDraft(NOTHING_ASKED);
              }}
              title="Submit"
            />
          </ButtonBar>
        </View>
        <TimePickerModal
          increment={15}
          isVisible={picker === 'start'}
          onCancel={close}
          onSubmit={(start) => {
            change({ start });
            close();
          }}
          time={draft.start}
          title="Start"
        />
        <DozaraActionSheet
          isOpen={picker === 'reason'}
          onClose={close}
          onPressItem={({ label }) => change({ reason: label })}
          options={REASONS.map((option) => ({
            ...option,
            isSelected: option.label === draft.reason,
          }))}
          showBackground
          title="Reason"
        />
      </GalleryItem>
    </GallerySection>
  );
}

const styles = StyleSheet.create({ page: { height: 480 } });
