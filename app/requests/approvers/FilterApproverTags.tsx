import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { detailsOptions } from 'app/session/navigation';
import { getMakeRequestState, setMakeRequestState } from '../state';
import { ApproverFilterPage } from './ApproverFilterPage';
import { useQuestionOfDraft } from './useQuestionOfDraft';

export function FilterApproverTags() {
  const dispatch = useThunkDispatch();
  return (
    <ApproverFilterPage
      filter={useAppSelector(getMakeRequestState).approverFilter}
      onApply={(approverFilter) => dispatch(setMakeRequestState({ approverFilter }))}
      question={useQuestionOfDraft()}
    />
  );
}

FilterApproverTags.navigationOptions = detailsOptions('Filter Approvers');
