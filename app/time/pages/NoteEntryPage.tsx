import { tellFailure, useRecordName } from 'app/answers';
import { useThunkDispatch } from 'app/foundation/state';
import { useOneAtATime } from 'app/foundation/useOneAtATime';
import {
  AboveKeyboard,
  appTheme,
  Colors,
  DozaraText,
  DozaraTextInput,
  NO_FOCUS_RING,
  readableWidth,
} from 'app/kit';
import { type ScreenContext, useDiscardQuestion, useHeaderAction } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { MAX_NOTE_LENGTH } from '../clock/askForClockNote';
import { beginClockPress } from '../punching/clockPress';
import { saveTimeClockNote } from '../punching/punches';
import type { ClockPress } from '../state';
import { ClockTitle } from './ClockTitle';
import { clockPageOptions } from './clockPageOptions';
import { leaveNotePage, type NotePageParams } from './leaveNotePage';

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
  const [note, setNote] = useState('');
  const { isSaving, save } = useSaving(params, note);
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
        onChangeText={setNote}
        placeholder="Enter Note..."
        readOnly={isSaving}
        spellCheck={false}
        style={styles.note}
        value={note}
      />
    </AboveKeyboard>
  );
}

/** The page closes once the service has the note. Until then what was typed stays, for another try. */
function useSaving(params: NotePageParams, note: string) {
  const dispatch = useThunkDispatch();
  const { isBusy: isSaving, run } = useOneAtATime();

  function leave(press: ClockPress) {
    Keyboard.dismiss();
    dispatch(leaveNotePage(press, params));
  }
  useDiscardQuestion(note !== '', {
    ...DISCARD,
    leave: () => leave(dispatch(beginClockPress())),
    isSending: isSaving,
  });

  async function save() {
    const { isClockIn, timePunchEventKey } = params;
    const press = dispatch(beginClockPress());
    const outcome = await run(() =>
      dispatch(saveTimeClockNote(isClockIn, timePunchEventKey, note)),
    );
    if (outcome?.end === 'done') leave(press);
    else if (outcome) tellFailure('Note Not Saved', outcome);
  }
  return { isSaving, save };
}

const DISCARD = {
  title: 'Note Not Saved',
  message: 'Are you sure you wish to discard this note?',
};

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
