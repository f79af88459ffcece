import { useRecordName } from 'app/answers';
import {
  AboveKeyboard,
  appTheme,
  Colors,
  DozaraText,
  DozaraTextInput,
  NO_FOCUS_RING,
  readableWidth,
} from 'app/kit';
import { type ScreenContext, useHeaderAction } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { StyleSheet, View } from 'react-native';
import { MAX_NOTE_LENGTH } from '../clock/askForClockNote';
import { ClockTitle } from './ClockTitle';
import { clockPageOptions } from './clockPageOptions';
import type { NotePageParams } from './leaveNotePage';
import { useClockNote } from './useClockNote';

/** Why somebody came or left early or late. */
export function NoteEntryPage({ route }: Pick<ScreenContext, 'route'>) {
  const params = getNavParameters<NotePageParams>(route) as NotePageParams;
  // The page may be open already, for another punch.
  return <NoteEntry key={`${params.timePunchEventKey} ${params.isClockIn}`} params={params} />;
}

NoteEntryPage.navigationOptions = clockPageOptions();

function NoteEntry({ params }: { params: NotePageParams }) {
  const { isClockIn, isEarly, punchName } = params;
  useRecordName(punchName);
  const { note, write, isSaving, save } = useClockNote(params);
  const instruction = `Please Enter a Note for Clocking ${isClockIn ? 'In' : 'Out'} ${isEarly ? 'Early' : 'Late'}`;

  useHeaderAction({
    title: 'Save',
    isEnabled: note !== '',
    isBusy: isSaving,
    onPress: save,
  });

  return (
    <AboveKeyboard style={styles.page}>
      <ClockTitle isOut={!isClockIn} title={isClockIn ? 'Clock In' : 'Clock Out'} />
      <DozaraText style={styles.done}>
        {[`You are clocked ${isClockIn ? 'in' : 'out'}.`, punchName].filter(Boolean).join('\n')}
      </DozaraText>
      <View style={styles.instruction}>
        <DozaraText style={styles.instructionText}>{instruction}</DozaraText>
        <DozaraText style={styles.required}>Required</DozaraText>
      </View>
      <DozaraTextInput
        accessibilityLabel={instruction}
        autoCorrect={false}
        autoFocus
        maxLength={MAX_NOTE_LENGTH}
        multiline
        onChangeText={write}
        placeholder="Enter Note..."
        readOnly={isSaving}
        spellCheck={false}
        style={styles.note}
        value={note}
      />
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.White },
  done: { fontSize: 14, textAlign: 'center' },
  instruction: {
    ...readableWidth,
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
  instructionText: { flexShrink: 1, fontSize: 12, fontWeight: 'bold' },
  required: { color: appTheme.colors.letters.danger, fontSize: 12 },
  note: {
    ...readableWidth,
    flex: 1,
    padding: 12,
    fontSize: 16,
    ...NO_FOCUS_RING,
    textAlignVertical: 'top',
  },
});
