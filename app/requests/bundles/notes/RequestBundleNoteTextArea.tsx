import {
  appTheme,
  DozaraText,
  DozaraTextInput,
  NO_FOCUS_RING,
  PageScroll,
  Pressable,
} from 'app/kit';
import { type ComponentRef, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

type RequestBundleNoteTextAreaProps = {
  note: string;
  onChangeText: (note: string) => void;
  isRequired: boolean;
  /** Whether to say if a note is required. */
  includeOptional: boolean;
  isSending: boolean;
};

const LABEL = 'Request Notes';

/** The keyboard is there at once: these pages are for nothing else. */
export function RequestBundleNoteTextArea({
  note,
  onChangeText,
  isRequired,
  includeOptional,
  isSending,
}: RequestBundleNoteTextAreaProps) {
  const input = useRef<ComponentRef<typeof DozaraTextInput>>(null);
  return (
    <PageScroll contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
      <View style={styles.heading}>
        <DozaraText style={styles.label}>{LABEL}</DozaraText>
        {includeOptional && <DozaraText>{isRequired ? 'Required' : 'Optional'}</DozaraText>}
      </View>
      <Pressable accessible={false} onPress={() => input.current?.focus()} style={styles.box}>
        <DozaraTextInput
          accessibilityLabel={LABEL}
          autoFocus
          editable={!isSending}
          enablesReturnKeyAutomatically
          maxLength={1000}
          multiline
          onChangeText={onChangeText}
          placeholder="Only seen by approvers..."
          ref={input}
          style={[styles.input, !note && styles.placeholder]}
          value={note}
        />
      </Pressable>
      <DozaraText style={styles.hint}>
        All request notes and actions taken for this request can be found in the “Log” tab of your
        request.
      </DozaraText>
    </PageScroll>
  );
}

const { muted, darkText } = appTheme.colors;

const styles = StyleSheet.create({
  page: { gap: 10, padding: 16 },
  heading: { flexDirection: 'row', justifyContent: 'space-between' },
  label: { fontSize: 16, fontWeight: 'bold' },
  box: { minHeight: 150, padding: 10, borderWidth: 1, borderColor: muted[300], borderRadius: 6 },
  input: {
    minHeight: 140,
    color: darkText,
    fontSize: 16,
    lineHeight: 22,
    textAlignVertical: 'top',
    ...NO_FOCUS_RING,
  },
  placeholder: { fontStyle: 'italic' },
  hint: { color: muted[600], lineHeight: 20 },
});
