import { AboveKeyboard, appTheme, Colors, DozaraText } from 'app/kit';
import { useDiscardQuestion } from 'app/session/navigation';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { RequestBundleNoteTextArea } from './RequestBundleNoteTextArea';

type NotePageProps = ComponentProps<typeof RequestBundleNoteTextArea> & {
  /** Above the note. */
  header?: string;
  /** The buttons. */
  children: ReactNode;
};

const DISCARD = {
  title: 'Request Note Not Sent',
  message: 'Are you sure you wish to discard this note?',
};

/** A note that somebody writes stays until it is sent or thrown away. */
export function NotePage({ header, children, ...noteProps }: NotePageProps) {
  useDiscardQuestion(noteProps.note.trim() !== '', DISCARD);
  return (
    <AboveKeyboard style={styles.page}>
      {header && <DozaraText style={styles.header}>{header}</DozaraText>}
      <RequestBundleNoteTextArea {...noteProps} />
      {children}
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.White },
  header: {
    padding: 12,
    fontStyle: 'italic',
    textAlign: 'center',
    backgroundColor: appTheme.colors.warning[100],
  },
});
