import { AboveKeyboard, appTheme, Colors, DozaraText } from 'app/kit';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BundleName } from '../BundleName';
import { RequestBundleNoteTextArea } from './RequestBundleNoteTextArea';

type NotePageProps = ComponentProps<typeof RequestBundleNoteTextArea> & {
  requestBundleKey: string;
  /** Above the note. */
  header?: string;
  /** The buttons. */
  children: ReactNode;
};

export const NotePage = ({ requestBundleKey, header, children, ...noteProps }: NotePageProps) => (
  <AboveKeyboard style={styles.page}>
    <BundleName requestBundleKey={requestBundleKey} />
    {header && <DozaraText style={styles.header}>{header}</DozaraText>}
    <RequestBundleNoteTextArea {...noteProps} />
    {children}
  </AboveKeyboard>
);

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.White },
  header: {
    padding: 12,
    fontStyle: 'italic',
    textAlign: 'center',
    backgroundColor: appTheme.colors.warning[100],
  },
});
