import { useThunkDispatch } from 'app/foundation/state';
import { InformationBar } from 'app/kit';
import { navigate } from 'app/session/navigation';
import type { MakeRequestState } from '../../state';
import { MakeGuidedRequestRow } from './MakeGuidedRequestRow';
import { isTypeToChoose } from './validate';

export function RequestTypeRow({ draft }: { draft: MakeRequestState }) {
  const dispatch = useThunkDispatch();
  const { requestPreview } = draft;
  if (!isTypeToChoose(draft)) return null;
  return (
    <>
      <MakeGuidedRequestRow
        label="Request Type"
        onPress={() => dispatch(navigate('RequestSelectRequestType'))}
        placeholder="Select Type"
      >
        {requestPreview?.Description}
      </MakeGuidedRequestRow>
      {!requestPreview && <InformationBar text="Indicate how the schedule should be updated" />}
    </>
  );
}
