import { appTheme, DozaraText, DozaraTextInput, NO_FOCUS_RING, Pressable } from 'app/kit';
import { type ComponentRef, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

type NotesProps = { notes: string; onChangeText: (notes: string) => void };

/** A tap anywhere in the box begins to write. */
export function SwapAvailableShiftNotes({ notes, onChangeText }: NotesProps) {
  const input = useRef<ComponentRef<typeof DozaraTextInput>>(null);
  return (
    <Pressable accessible={false} onPress={() => input.current?.focus()} style={styles.box}>
      <View style={styles.heading}>
        <DozaraText style={styles.label}>Add Note</DozaraText>
        <DozaraText style={styles.optional}>Optional</DozaraText>
      </View>
      <DozaraTextInput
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
