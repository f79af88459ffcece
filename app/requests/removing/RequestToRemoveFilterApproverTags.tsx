import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { detailsOptions, type ScreenContext } from 'app/session/navigation';
import { ApproverFilterPage } from '../approvers/ApproverFilterPage';
import { chooseApprover, getApproverChoice } from '../state';
import { useQuestionOfRemoval } from './useQuestionOfRemoval';

export function RequestToRemoveFilterApproverTags({ route }: Pick<ScreenContext, 'route'>) {
  const dispatch = useThunkDispatch();
  const { scheduleKey, question } = useQuestionOfRemoval(route);
  const { approverFilter } = useAppSelector((state) => getApproverChoice(state, scheduleKey));
  return (
    <ApproverFilterPage
      filter={approverFilter}
      onApply={(filter) => dispatch(chooseApprover(scheduleKey, { approverFilter: filter }))}
      question={question}
    />
  );
}

RequestToRemoveFilterApproverTags.navigationOptions = detailsOptions('Filter Approvers');
