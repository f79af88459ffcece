import {
  appTheme,
  DozaraText,
  DozaraTextInput,
  NO_FOCUS_RING,
  Pressable,
  SAID_BY_CONTROL,
} from 'app/kit';
import { type ComponentRef, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

type NotesProps = { notes: string; onChangeText: (notes: string) => void };

/** A tap anywhere in the box begins to write. */
export function SwapAvailableShiftNotes({ notes, onChangeText }: NotesProps) {
  const input = useRef<ComponentRef<typeof DozaraTextInput>>(null);
  return (
    <Pressable accessible={false} onPress={() => input.current?.focus()} style={styles.box}>
      <View {...SAID_BY_CONTROL} style={styles.heading}>
        <DozaraText style={styles.label}>Add Note</DozaraText>
        <DozaraText style={styles.optional}>Optional</DozaraText>
      </View>
      <DozaraTextInput
        accessibilityHint="Optional"
        accessibilityLabel="Add Note"
        autoCorrect={false}
        maxLength={200}
        multiline
        numberOfLines={5}
        onChangeText={onChangeText}
        placeholder="Ex. Shifts you will take"
        ref={input}
        style={styles.input}
        submitBehavior="blurAndSubmit"
        value={notes}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: 8,
    padding: 15,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: appTheme.colors.coolGray[200],
  },
  heading: { flexDirection: 'row', justifyContent: 'space-between' },
  label: { fontSize: 16, fontWeight: 'bold' },
  optional: { color: appTheme.colors.coolGray[600], fontStyle: 'italic' },
  input: { minHeight: 110, fontSize: 16, textAlignVertical: 'top', ...NO_FOCUS_RING },
});
