import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { detailsOptions, push } from 'app/session/navigation';
import { getMakeRequestState, setMakeRequestState } from '../state';
import { ApproverPage } from './ApproverPage';
import { useQuestionOfDraft } from './useQuestionOfDraft';

/** Who is to decide about the request in the making. */
export function SelectApprover() {
  const dispatch = useThunkDispatch();
  return (
    <ApproverPage
      draft={useAppSelector(getMakeRequestState)}
      emptyText="No staff available to request"
      onOpenFilter={() => dispatch(push('GuidedRequestSelectApproverFilter'))}
      onSelect={(approver) => dispatch(setMakeRequestState({ approver }))}
      question={useQuestionOfDraft()}
    />
  );
}

SelectApprover.navigationOptions = detailsOptions('Select Approver');
