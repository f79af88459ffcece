import { RequestBundleEvent, RequestNoteRequired } from 'app/foundation/sharedTypes';
import { useThunkDispatch } from 'app/foundation/state';
import { useNoteDraft } from 'app/notes';
import { detailsOptions, type ScreenContext, useCloseScreen } from 'app/session/navigation';
import { getActLook } from '../acts/actLooks';
import { actOnBundle } from '../acts/actOnBundle';
import { requestBundleNoteRequiredForEvent } from '../acts/bundleActs';
import { type BundleActNavParams, getRequestBundleNavParams } from '../bundleParams';
import { useBundle } from '../useBundle';
import { NotePage } from './NotePage';
import { RequestBundleSubmitButtons } from './RequestBundleSubmitButtons';

/** The note that goes with a decision. */
export function RequestBundleActionWithNote({ route }: Pick<ScreenContext, 'route'>) {
  const params = getRequestBundleNavParams<BundleActNavParams>(route);
  const { requestBundleKey, requestBundleEvent } = params;
  const dispatch = useThunkDispatch();
  const closeScreen = useCloseScreen();
  const { currentData: bundle } = useBundle(requestBundleKey);
  const { note, isSending, write, send, forget } = useNoteDraft(
    `${requestBundleKey} ${requestBundleEvent}`,
  );
  const rule = requestBundleNoteRequiredForEvent(requestBundleEvent, bundle);
  const isRequired = rule === RequestNoteRequired.Required;

  function confirm() {
    const { isApproveAndNotify, currentRequestWorkflowStepOrder } = params;
    const args = {
      requestBundleKey,
      requestBundleEvent,
      isApproveAndNotify,
      note,
      currentRequestWorkflowStepOrder,
    };
    send(() => dispatch(actOnBundle(args, params)));
  }
  function cancel() {
    forget();
    closeScreen();
  }

  return (
    <NotePage
      header={getActLook(requestBundleEvent).header}
      includeOptional={requestBundleEvent !== RequestBundleEvent.ReturnedToSubmitter}
      isRequired={isRequired}
      isSending={isSending}
      note={note}
      onChangeText={write}
      requestBundleKey={requestBundleKey}
    >
      <RequestBundleSubmitButtons
        isReady={bundle !== undefined && !(isRequired && note.trim() === '')}
        onCancel={cancel}
        onSubmit={confirm}
        params={params}
      />
    </NotePage>
  );
}

RequestBundleActionWithNote.navigationOptions = detailsOptions('Add Request Note');
