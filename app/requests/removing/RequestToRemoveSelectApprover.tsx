import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { detailsOptions, push, type ScreenContext } from 'app/session/navigation';
import { ApproverPage } from '../approvers/ApproverPage';
import { changeDraft, getDraft } from '../state';
import { useQuestionOfRemoval } from './useQuestionOfRemoval';

/** Who is to decide about taking somebody off a shift. */
export function RequestToRemoveSelectApprover({ route }: Pick<ScreenContext, 'route'>) {
  const dispatch = useThunkDispatch();
  const { scheduleKey, question } = useQuestionOfRemoval(route);
  return (
    <ApproverPage
      draft={useAppSelector((state) => getDraft(state, scheduleKey))}
      emptyText="No approvers available to request"
      onOpenFilter={() =>
        dispatch(push('RequestToRemoveFilterApproverTags', { params: route.params }))
      }
      onSelect={(approver) => dispatch(changeDraft(scheduleKey, { approver }))}
      question={question}
    />
  );
}

RequestToRemoveSelectApprover.navigationOptions = detailsOptions('Select Approver');
