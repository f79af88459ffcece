import { RequestBundleEvent, RequestNoteRequired } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  AboveKeyboard,
  Colors,
  CommonNotes,
  HeldWhileSending,
  PageScroll,
  useFormFocus,
} from 'app/kit';
import { navigate, type ScreenContext } from 'app/session/navigation';
import { back } from 'app/session/place';
import { StyleSheet } from 'react-native';
import { MakeGuidedRequestRow } from '../../making/form/MakeGuidedRequestRow';
import { changeDraft, closeDraft, getDraft } from '../../state';
import { actOnBundle } from '../acts/actOnBundle';
import { requestBundleNoteRequiredForEvent } from '../acts/bundleActs';
import { BundleName } from '../BundleName';
import { type BundleActNavParams, getRequestBundleNavParams } from '../bundleParams';
import { RequestBundleSubmitButtons } from '../notes/RequestBundleSubmitButtons';
import { useBundle } from '../useBundle';
import { approverScreenOptions } from './approverScreenOptions';

/** The bundle goes to the approver who was chosen, with a word to them. */
export function RequestBundleSubmitApprover({ route }: Pick<ScreenContext, 'route'>) {
  const params = getRequestBundleNavParams<BundleActNavParams>(route);
  const { requestBundleKey, requestBundleEvent, fromRoute } = params;
  const dispatch = useThunkDispatch();
  const { notesOf } = useFormFocus();
  const { currentData: bundle } = useBundle(requestBundleKey);
  const {
    approver,
    isCurrentStep,
    isSending = false,
    notes: note = '',
  } = useAppSelector((state) => getDraft(state, requestBundleKey));

  const { None, Required } = RequestNoteRequired;
  const rule = requestBundleNoteRequiredForEvent(requestBundleEvent, bundle);
  const isNoteTaken = rule !== None || requestBundleEvent === RequestBundleEvent.Resubmitted;
  const isNoteMissing = rule === Required && note.trim() === '';

  function confirm() {
    if (!approver) return;
    const { currentRequestWorkflowStepOrder } = params;
    const { approverUserKey } = approver;
    const args = {
      ...{ requestBundleKey, requestBundleEvent, currentRequestWorkflowStepOrder },
      ...{ note, approverUserKey, isCurrentStep },
    };
    dispatch(actOnBundle(args, params));
  }

  /** What was corrected in the form stays with the bundle. */
  function cancel() {
    dispatch(closeDraft(requestBundleKey));
    dispatch(navigate(`${fromRoute}RequestBundleSummary`));
  }

  return (
    <AboveKeyboard style={styles.page}>
      <BundleName requestBundleKey={requestBundleKey} />
      <HeldWhileSending isSending={isSending}>
        <PageScroll keyboardShouldPersistTaps="handled">
          <MakeGuidedRequestRow label="Next Approver" onPress={() => dispatch(back())}>
            {approver?.name}
          </MakeGuidedRequestRow>
          {isNoteTaken && (
            <CommonNotes
              {...notesOf(0)}
              blurOnSubmit={false}
              isPlaceHolderText
              label="Notes on Approval"
              maxLength={1000}
              notes={note}
              onNotesChange={(text) => dispatch(changeDraft(requestBundleKey, { notes: text }))}
              placeHolderText={rule === Required ? 'Required' : 'Optional'}
              rowLabelSubText="Only seen by approver"
            />
          )}
        </PageScroll>
      </HeldWhileSending>
      <RequestBundleSubmitButtons
        isReady={bundle !== undefined && approver !== undefined && !isNoteMissing}
        onCancel={cancel}
        onSubmit={confirm}
        params={params}
      />
    </AboveKeyboard>
  );
}

RequestBundleSubmitApprover.navigationOptions = approverScreenOptions;

const styles = StyleSheet.create({ page: { backgroundColor: Colors.White } });
