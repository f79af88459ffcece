import { hideFailure, showFailure, tellUnlessSeen } from 'app/answers';
import { useThunkDispatch } from 'app/foundation/state';
import { BarButton, ButtonBar, ColorScheme, FontAwesomeIconNames } from 'app/kit';
import { useNoteDraft } from 'app/notes';
import {
  detailsOptions,
  RouteKey,
  type ScreenContext,
  useCloseScreen,
} from 'app/session/navigation';
import { getOwnAct } from 'app/session/server';
import { useContext } from 'react';
import { addRequestBundleApprovalNote } from '../acts/addRequestBundleApprovalNote';
import { getRequestBundleNavParams } from '../bundleParams';
import { NotePage } from './NotePage';

const FAILURE = 'Error';

/** Says something about a bundle without doing anything with it. */
export function RequestBundleAddNote({ route }: Pick<ScreenContext, 'route'>) {
  const { requestBundleKey } = getRequestBundleNavParams(route);
  const dispatch = useThunkDispatch();
  const routeKey = useContext(RouteKey);
  const close = useCloseScreen();
  const { note, isSending, write, send, forget } = useNoteDraft(requestBundleKey);

  async function addNote() {
    const act = getOwnAct();
    hideFailure(FAILURE);
    const outcome = await dispatch(addRequestBundleApprovalNote(requestBundleKey, note));
    if (outcome.end !== 'done') showFailure(FAILURE, outcome);
    else dispatch(tellUnlessSeen({ act, routeKey, told: 'Note Added' }));
    return outcome.end === 'done';
  }

  const pressSend = async () => (await send(addNote)) && close();
  function cancel() {
    forget();
    close();
  }

  return (
    <NotePage
      includeOptional
      isRequired={false}
      isSending={isSending}
      note={note}
      onChangeText={write}
      requestBundleKey={requestBundleKey}
    >
      <ButtonBar>
        <BarButton onPress={cancel} title="Cancel" variant="formControl" />
        <BarButton
          colorScheme={ColorScheme.Success}
          disabled={note === ''}
          isLoading={isSending}
          leftIconName={FontAwesomeIconNames.SendMessage}
          onPress={pressSend}
          title="Send Note"
        />
      </ButtonBar>
    </NotePage>
  );
}

RequestBundleAddNote.navigationOptions = detailsOptions('Add Request Note');
