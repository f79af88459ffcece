import { useThunkDispatch } from 'app/foundation/state';
import { appTheme, Colors, DozaraText, missingRows } from 'app/kit';
import { AddNoteRow, formatNote } from 'app/notes';
import { StyleSheet, View } from 'react-native';
import type { ChangeLogRequest } from '../state';
import { addTicketNote } from './addTicketNote';
import type { ChangeLogWorkflowDetail } from './api';
import { RequestChangeLogWorkflowProgress } from './RequestChangeLogWorkflowProgress';

type RequestChangeLogWorkflowProps = {
  changeLogRequest: ChangeLogRequest;
  changeLogWorkflow: ChangeLogWorkflowDetail;
  isEditable?: boolean;
};

/** How far a ticket has come, and what those who decide have to say. */
export function RequestChangeLogWorkflow({
  changeLogRequest: ticket,
  changeLogWorkflow,
  isEditable,
}: RequestChangeLogWorkflowProps) {
  const dispatch = useThunkDispatch();
  return (
    <View>
      <View style={styles.header}>
        <DozaraText>Workflow: </DozaraText>
        <DozaraText numberOfLines={2} style={styles.name}>
          {changeLogWorkflow.Name}
        </DozaraText>
      </View>
      <RequestChangeLogWorkflowProgress changeLogWorkflow={changeLogWorkflow} />
      {isEditable && (
        <AddNoteRow
          failure="Ticket Note Not Added"
          prompt={{
            recordKey: ticket.ChangeLogTicketKey,
            title: 'Add Ticket Note',
            sendLabel: 'Add',
            maxLength: 500,
          }}
          save={(note) => dispatch(addTicketNote(ticket, note))}
          title="Add Change log Note"
        />
      )}
      {missingRows(ticket.missingNotes ?? 0, 'note')}
      {ticket.Notes.map(({ Note, CreatedByUserName }, position) => (
        <View key={position} style={styles.note}>
          <DozaraText style={styles.bold}>
            {CreatedByUserName ? `• ${CreatedByUserName}:` : '•'}
          </DozaraText>
          <DozaraText selectable style={styles.noteText}>
            {formatNote(Note)}
          </DozaraText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 15,
    paddingVertical: 6,
    backgroundColor: Colors.LightGrey,
  },
  name: { flex: 1, color: appTheme.colors.letters.primary, fontWeight: 'bold' },
  bold: { fontWeight: 'bold' },
  note: { paddingHorizontal: 15, paddingVertical: 6 },
  noteText: { paddingLeft: 10, lineHeight: 20 },
});
