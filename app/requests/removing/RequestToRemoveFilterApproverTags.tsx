import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { detailsOptions, type ScreenContext } from 'app/session/navigation';
import { ApproverFilterPage } from '../approvers/ApproverFilterPage';
import { changeDraft, getDraft } from '../state';
import { useQuestionOfRemoval } from './useQuestionOfRemoval';

export function RequestToRemoveFilterApproverTags({ route }: Pick<ScreenContext, 'route'>) {
  const dispatch = useThunkDispatch();
  const { scheduleKey, question } = useQuestionOfRemoval(route);
  const { approverFilter } = useAppSelector((state) => getDraft(state, scheduleKey));
  return (
    <ApproverFilterPage
      filter={approverFilter}
      onApply={(filter) => dispatch(changeDraft(scheduleKey, { approverFilter: filter }))}
      question={question}
    />
  );
}

RequestToRemoveFilterApproverTags.navigationOptions = detailsOptions('Filter Approvers');
