import { tellFailure } from 'app/answers';
import { useThunkDispatch } from 'app/foundation/state';
import {
  Colors,
  DismissibleAlert,
  DozaraIcon,
  DozaraText,
  IconType,
  ProgressBar,
  TouchButton,
} from 'app/kit';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { addRequestNote } from '../decisions';

const MAX_LENGTH = 200;

export function AddNotes({ requestKey }: { requestKey: string }) {
  const dispatch = useThunkDispatch();
  const [isSaving, setIsSaving] = useState(false);
  /** What was typed and is not saved yet. */
  const draft = useRef('');

  async function save(text = '') {
    draft.current = text.trim();
    if (!draft.current) return;
    setIsSaving(true);
    const outcome = await dispatch(addRequestNote(requestKey, draft.current));
    setIsSaving(false);
    if (outcome.end === 'done') draft.current = '';
    else tellFailure('Request Note Not Added', outcome);
  }

  async function ask() {
    const prompt = await DismissibleAlert.prompt(
      'Add Note',
      [{ text: 'Cancel' }, { text: 'Save', onPress: save }],
      {},
      { maxLength: MAX_LENGTH, defaultValue: draft.current },
    );
    prompt.promise.catch(function forgetUnlessClosed() {
      // Whoever puts the phone down has not thrown the note away.
      draft.current = prompt.isClosed ? (prompt.resolveValue ?? draft.current) : '';
    });
  }

  return (
    <TouchButton disabled={isSaving} onPress={ask} style={styles.row}>
      {isSaving ? (
        <ProgressBar color={Colors.Green} />
      ) : (
        <DozaraIcon
          iconName="plus-circle"
          iconSize="15px"
          iconType={IconType.FontAwesome5}
          overrideColor={Colors.Green}
        />
      )}
      <DozaraText style={styles.title}>Add Notes</DozaraText>
    </TouchButton>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 15 },
  title: { fontWeight: 'bold' },
});
