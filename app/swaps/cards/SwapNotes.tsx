import {
  appTheme,
  Colors,
  DozaraIcon,
  DozaraText,
  IconColorType,
  ProgressBar,
  TouchButton,
} from 'app/kit';
import { formatNote } from 'app/notes';
import { StyleSheet, View } from 'react-native';
import { CaptionedRow } from './CaptionedRow';

type SwapNotesProps = {
  notes?: string | null;
  /** Offers to add one. */
  onAddNote?: () => void;
  isSending?: boolean;
};

/** Nothing where there is no note, and none can be added. */
export function SwapNotes({ notes, onAddNote, isSending = false }: SwapNotesProps) {
  const text = formatNote(notes);
  if (!text && !onAddNote) return null;
  return (
    <CaptionedRow caption="Note">
      <View style={styles.notes}>
        {text !== '' && (
          <DozaraText selectable={Boolean(onAddNote)} style={styles.text}>
            {text}
          </DozaraText>
        )}
        {onAddNote && (
          <TouchButton disabled={isSending} onPress={onAddNote} style={styles.link}>
            {isSending ? (
              <ProgressBar color={Colors.Blue} />
            ) : (
              <DozaraIcon iconColor={IconColorType.PRIMARY} iconName="comment-plus" iconSize="xs" />
            )}
            <DozaraText style={styles.linkText}>Add Note</DozaraText>
          </TouchButton>
        )}
      </View>
    </CaptionedRow>
  );
}

const styles = StyleSheet.create({
  notes: { flex: 1, paddingVertical: 4 },
  text: { lineHeight: 20 },
  link: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
  },
  linkText: { color: appTheme.colors.letters.primary },
});
