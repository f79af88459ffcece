import { RequestBundleEvent, RequestNoteRequired } from 'app/foundation/sharedTypes';
import { useThunkDispatch } from 'app/foundation/state';
import { back, detailsOptions, RouteKey, type ScreenContext } from 'app/session/navigation';
import { useContext, useState } from 'react';
import { getActLook } from '../acts/actLooks';
import { actOnBundle } from '../acts/actOnBundle';
import { requestBundleNoteRequiredForEvent } from '../acts/bundleActs';
import { type BundleActNavParams, getRequestBundleNavParams } from '../bundleParams';
import { useBundle } from '../summary/useBundle';
import { NotePage } from './NotePage';
import { RequestBundleSubmitButtons } from './RequestBundleSubmitButtons';

/** The note that goes with a decision. */
export function RequestBundleActionWithNote({ route }: Pick<ScreenContext, 'route'>) {
  const params = getRequestBundleNavParams<BundleActNavParams>(route);
  // The page may be open already, for something else.
  const key = `${params.requestBundleKey} ${params.requestBundleEvent}`;
  return <ActionForm key={key} params={params} />;
}

RequestBundleActionWithNote.navigationOptions = detailsOptions('Add Request Note');

function ActionForm({ params }: { params: BundleActNavParams }) {
  const dispatch = useThunkDispatch();
  const routeKey = useContext(RouteKey);
  const [note, setNote] = useState('');
  const { requestBundleKey, requestBundleEvent, isApproveAndNotify, fromRoute } = params;
  const { currentData: bundle } = useBundle(requestBundleKey);
  const rule = requestBundleNoteRequiredForEvent(requestBundleEvent, bundle);
  const isRequired = rule === RequestNoteRequired.Required;

  function confirm() {
    if (!bundle) return;
    const { currentRequestWorkflowStepOrder } = bundle;
    const args = {
      requestBundleKey,
      requestBundleEvent,
      isApproveAndNotify,
      note,
      currentRequestWorkflowStepOrder,
    };
    dispatch(actOnBundle(args, { fromRoute, routeKey }));
  }

  return (
    <NotePage
      header={getActLook(requestBundleEvent).header}
      includeOptional={requestBundleEvent !== RequestBundleEvent.ReturnedToSubmitter}
      isRequired={isRequired}
      note={note}
      onChangeText={setNote}
    >
      <RequestBundleSubmitButtons
        isReady={bundle !== undefined && !(isRequired && note.trim() === '')}
        onCancel={() => dispatch(back())}
        onSubmit={confirm}
        params={params}
      />
    </NotePage>
  );
}
