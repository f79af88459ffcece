import { hideFailure, showFailure } from 'app/answers';
import { useThunkDispatch } from 'app/foundation/state';
import { ColorScheme, FontAwesomeIconNames } from 'app/kit';
import { back, detailsOptions, RouteKey, type ScreenContext } from 'app/session/navigation';
import { useContext, useState } from 'react';
import { BarButton, ButtonBar } from '../../making/ButtonBar';
import { addRequestBundleApprovalNote } from '../acts/addRequestBundleApprovalNote';
import { getRequestBundleNavParams } from '../bundleParams';
import { NotePage } from './NotePage';

/** Says something about a bundle without doing anything with it. */
export function RequestBundleAddNote({ route }: Pick<ScreenContext, 'route'>) {
  const { requestBundleKey } = getRequestBundleNavParams(route);
  // The page may be open already, for another bundle.
  return <NoteForm key={requestBundleKey} requestBundleKey={requestBundleKey} />;
}

RequestBundleAddNote.navigationOptions = detailsOptions('Add Request Note');

const FAILURE = 'Error';

function NoteForm({ requestBundleKey }: { requestBundleKey: string }) {
  const dispatch = useThunkDispatch();
  const routeKey = useContext(RouteKey);
  const [note, setNote] = useState('');
  const [isSending, setIsSending] = useState(false);

  async function sendNote() {
    hideFailure(FAILURE);
    setIsSending(true);
    const outcome = await dispatch(addRequestBundleApprovalNote(requestBundleKey, note));
    setIsSending(false);
    if (outcome.end === 'done') dispatch(back({ key: routeKey }));
    else showFailure(FAILURE, outcome);
  }

  return (
    <NotePage includeOptional isRequired={false} note={note} onChangeText={setNote}>
      <ButtonBar>
        <BarButton onPress={() => dispatch(back())} title="Cancel" variant="formControl" />
        <BarButton
          colorScheme={ColorScheme.Success}
          disabled={note === ''}
          isLoading={isSending}
          leftIconName={FontAwesomeIconNames.SendMessage}
          onPress={sendNote}
          title="Send Note"
        />
      </ButtonBar>
    </NotePage>
  );
}
