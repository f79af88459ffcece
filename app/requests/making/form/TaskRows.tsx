import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { CommonNotes, type useFormFocus } from 'app/kit';
import { navigate } from 'app/session/navigation';
import {
  AddRequestNoteRequiredType,
  DEFAULT_END_TIME,
  DEFAULT_START_TIME,
  isRequestBundlingAndWorkflowsEnabled,
  type MakeRequestState,
  RequestConfigurationNecessityType,
  type RequestTask,
  setMakeRequestState,
} from '../../state';
import { MakeGuidedRequestRow } from './MakeGuidedRequestRow';
import { PlaceRows } from './PlaceRows';
import { RequestCredit } from './RequestCredit';
import { RequestTypeRow } from './RequestTypeRow';
import { TimeRow } from './TimeRow';
import type { Places } from './usePlaces';
import { areTimesRequired } from './validate';

const { Hidden, Optional, Required } = RequestConfigurationNecessityType;

/** Return begins a new line, once there is one. */
const SEVERAL_LINES = { blurOnSubmit: false, enablesReturnKeyAutomatically: true };

type TaskRowsProps = {
  draft: MakeRequestState;
  task: RequestTask;
  places: Places;
  focus: ReturnType<typeof useFormFocus>;
};

/** What this task wants to know, besides its days. */
export function TaskRows({ draft, task, places, focus }: TaskRowsProps) {
  const dispatch = useThunkDispatch();
  const isBundlingEnabled = useAppSelector(isRequestBundlingAndWorkflowsEnabled);
  const { creditItemIndex, assignmentNotesIndex, approverNotesIndex } = getInputItemNumbers(
    isBundlingEnabled,
    task,
  );
  const { startTime, endTime, credit, notes, approvalNotes, approver } = draft;
  const change = (changes: Parameters<typeof setMakeRequestState>[0]) =>
    dispatch(setMakeRequestState(changes));
  const timePlaceholder = areTimesRequired(draft) ? 'Required' : 'Optional';
  const areTimesOptional = task.TimesNecessityType === Optional;
  const requiredCredit = isBundlingEnabled ? 'Required' : 'Select';

  return (
    <>
      {task.TimesNecessityType !== Hidden && (
        <>
          <TimeRow
            defaultTime={DEFAULT_START_TIME}
            label="Start Time"
            onChange={(time) => change({ startTime: time })}
            onClear={areTimesOptional ? () => change({ startTime: '' }) : undefined}
            placeholder={timePlaceholder}
            time={startTime}
          />
          <TimeRow
            defaultTime={DEFAULT_END_TIME}
            label="End Time"
            onChange={(time) => change({ endTime: time })}
            onClear={areTimesOptional ? () => change({ endTime: '' }) : undefined}
            placeholder={timePlaceholder}
            time={endTime}
          />
        </>
      )}
      <RequestTypeRow draft={draft} />
      {creditItemIndex !== undefined && (
        <RequestCredit
          credit={credit}
          focus={focus.numberOf(creditItemIndex)}
          onChange={(text) => change({ credit: text })}
          placeholder={task.CreditNecessityType === Required ? requiredCredit : 'Optional'}
        />
      )}
      <PlaceRows {...places} />
      {assignmentNotesIndex !== undefined && (
        <CommonNotes
          {...focus.notesOf(assignmentNotesIndex)}
          {...SEVERAL_LINES}
          isPlaceHolderText
          label="Assignment Notes"
          maxLength={200}
          notes={notes}
          onNotesChange={(text) => change({ notes: text })}
          placeHolderText={task.AddRequestNoteRequiredType}
          rowLabelSubText="Seen on schedule"
        />
      )}
      {isBundlingEnabled && task.IsApproverSelectionRequired && (
        <MakeGuidedRequestRow
          label="Approver"
          onPress={() => dispatch(navigate('GuidedRequestSelectApprover'))}
          placeholder="Required"
        >
          {approver?.name}
        </MakeGuidedRequestRow>
      )}
      {approverNotesIndex !== undefined && (
        <CommonNotes
          {...focus.notesOf(approverNotesIndex)}
          {...SEVERAL_LINES}
          isPlaceHolderText
          label="Request Notes"
          maxLength={1000}
          notes={approvalNotes}
          onNotesChange={(text) => change({ approvalNotes: text })}
          placeHolderText="Optional"
          rowLabelSubText="Only seen by approver"
        />
      )}
    </>
  );
}

/** The inputs are counted as they stand: one that isn't shown takes no number. */
function getInputItemNumbers(isRequestBundlingEnabled: boolean, task: RequestTask) {
  let count = 0;
  const numberIf = (isShown: boolean) => (isShown ? count++ : undefined);
  return {
    creditItemIndex: numberIf(task.CreditNecessityType !== Hidden),
    assignmentNotesIndex: numberIf(
      task.AddRequestNoteRequiredType !== AddRequestNoteRequiredType.None,
    ),
    approverNotesIndex: numberIf(isRequestBundlingEnabled),
  };
}
