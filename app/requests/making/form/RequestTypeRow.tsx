import { RequestConfigurationTaskDateSelectionType } from 'app/foundation/sharedTypes';
import { useThunkDispatch } from 'app/foundation/state';
import { InformationBar } from 'app/kit';
import { navigate } from 'app/session/navigation';
import type { MakeRequestState } from '../../state';
import { MakeGuidedRequestRow } from './MakeGuidedRequestRow';

const { RangeOfDates } = RequestConfigurationTaskDateSelectionType;

/** Where the same days and times may change the schedule in more than one way. */
export function RequestTypeRow({ draft }: { draft: MakeRequestState }) {
  const dispatch = useThunkDispatch();
  const { requestingType, startTime, endTime, requestPreviews = [], requestPreview } = draft;
  const isComplete = requestingType === RangeOfDates && startTime && endTime;
  if (!isComplete || requestPreviews.length < 2) return null;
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
