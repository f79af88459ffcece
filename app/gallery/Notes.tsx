/*
 * Shows three note fields in a keyboard-aware scroll view, each with its own text. The form focus
 * hook supplies props for each field by position and the toolbar props for the scroll view, so
 * both must come from the same call.
 */
import {
  CommonKeyboardAwareScrollView,
  CommonNotes,
  type CommonNotesProps,
  useFormFocus,
} from 'app/kit';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GalleryItem, GallerySection } from './GallerySection';

/**
 * Each row states only what sets it apart. Labels must differ, as they are the React keys.
 */
const ROWS: Partial<CommonNotesProps>[] = [
  { label: 'Request Notes', placeHolderText: 'Optional', rowLabelSubText: 'Only seen by approver' },
  { label: 'Assignment Notes', requestNoteRequiredType: 'Required', isPlaceHolderText: true },
  { label: 'Handover', requestNoteRequiredType: 'Optional', blurOnSubmit: false, maxLength: 1000 },
];

export function Notes() {
  const { notesOf, iOSKeyboardToolbarProps } = useFormFocus();
  // Needs one entry per row in the same order, because `with` throws a RangeError for a position
  // beyond the end.
  const [texts, setTexts] = useState(['', 'I can swap back in May.', '']);
  // `row` is spread last so that it beats the defaults: Handover gets 1000 characters, the others
  // keep 200.
  return (
    <GallerySection title="Notes">
      <GalleryItem name="CommonNotes in a CommonKeyboardAwareScrollView: optional, required, several lines">
        <View style={styles.page}>
          <CommonKeyboardAwareScrollView iOSKeyboardToolbarProps={iOSKeyboardToolbarProps}>
            {ROWS.map((row, position) => (
              <CommonNotes
                {...notesOf(position)}
                key={row.label}
                label=""
                maxLength={200}
                notes={texts[position]}
                onNotesChange={(text) => setTexts(texts.with(position, text))}
                {...row}
              />
            ))}
          </CommonKeyboardAwareScrollView>
        </View>
      </GalleryItem>
    </GallerySection>
  );
}

const styles = StyleSheet.create({ page: { height: 400 } });
