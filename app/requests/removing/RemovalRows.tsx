import { RequestNoteRequired } from 'app/foundation/sharedTypes';
import { useThunkDispatch } from 'app/foundation/state';
import { CommonNotes, type useFormFocus } from 'app/kit';
import type { ScheduleEntryDetail } from 'app/schedule/state';
import { navigate } from 'app/session/navigation';
import { MakeGuidedRequestRow } from '../making/form/MakeGuidedRequestRow';
import type { RequestApprover } from '../state';
import type { RemovalRules } from './removalRules';

type RemovalRowsProps = {
  rules?: RemovalRules;
  entry: ScheduleEntryDetail;
  approver?: RequestApprover;
  notes: string;
  onNotesChange: (notes: string) => void;
  focus: ReturnType<ReturnType<typeof useFormFocus>['notesOf']>;
};

/** What the person has to say, or may. */
export function RemovalRows({
  rules = {},
  entry: { ScheduleKey, StaffMember, Task },
  approver,
  notes,
  onNotesChange,
  focus,
}: RemovalRowsProps) {
  const dispatch = useThunkDispatch();
  const { None, Required } = RequestNoteRequired;
  const { RemoveRequestNoteRequiredType: noteType = None, RequestWorkflowKey } = rules;

  function openApprovers() {
    const params = {
      scheduleKey: ScheduleKey,
      staffMemberKey: StaffMember.StaffMemberKey,
      taskKey: Task.TaskKey,
      requestWorkflowKey: RequestWorkflowKey,
    };
    dispatch(navigate('RequestToRemoveSelectApprover', { params }));
  }

  return (
    <>
      {rules.IsApproverSelectionRequired && (
        <MakeGuidedRequestRow label="Approver" onPress={openApprovers} placeholder="Required">
          {approver?.name}
        </MakeGuidedRequestRow>
      )}
      {noteType !== None && (
        <CommonNotes
          {...focus}
          isPlaceHolderText
          label="Request Notes"
          maxLength={200}
          notes={notes}
          onNotesChange={onNotesChange}
          placeHolderText={noteType === Required ? 'Required' : 'Optional'}
          rowLabelSubText="Seen on schedule"
        />
      )}
    </>
  );
}
