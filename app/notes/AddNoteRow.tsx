import { Colors, DozaraIcon, DozaraText, IconType, ProgressBar, TouchButton } from 'app/kit';
import type { Outcome } from 'app/session/server';
import { StyleSheet } from 'react-native';
import { type NotePrompt, saveNote, useNotePrompt } from './useNotePrompt';

type AddNoteRowProps = {
  title: string;
  prompt: Omit<NotePrompt, 'send'>;
  /** What is told when it was refused. */
  failure: string;
  save: (note: string) => Promise<Outcome>;
};

export function AddNoteRow({ title, prompt, failure, save }: AddNoteRowProps) {
  const send = saveNote(failure, save);
  const { ask, isSending } = useNotePrompt({ done: 'Note Added', ...prompt, send });
  return (
    <TouchButton disabled={isSending} onPress={ask} style={styles.row}>
      {isSending ? (
        <ProgressBar color={Colors.Green} />
      ) : (
        <DozaraIcon
          iconName="plus-circle"
          iconSize="15px"
          iconType={IconType.FontAwesome5}
          overrideColor={Colors.Green}
        />
      )}
      <DozaraText style={styles.title}>{title}</DozaraText>
    </TouchButton>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 15 },
  title: { fontWeight: 'bold' },
});
