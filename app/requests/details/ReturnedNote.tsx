import { DozaraText } from 'app/kit';
import { formatNote } from 'app/notes';
import { StyleSheet } from 'react-native';

const WHAT_TO_DO = 'Please go to the Request tab in the Dozara web app to resubmit your request.';

/** Why a request is with its sender again. */
export function ReturnedNote({ note }: { note?: string | null }) {
  if (!note) return null;
  return <DozaraText style={styles.note}>{`${formatNote(note)}\n\n${WHAT_TO_DO}`}</DozaraText>;
}

const styles = StyleSheet.create({ note: { padding: 15, lineHeight: 20, textAlign: 'center' } });
