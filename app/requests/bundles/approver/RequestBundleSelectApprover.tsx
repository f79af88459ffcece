import { Answered } from 'app/answers';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { navigate, type ScreenContext } from 'app/session/navigation';
import { ApproverPage } from '../../approvers/ApproverPage';
import type { ListedApprover } from '../../approvers/listBySteps';
import { changeDraft, getDraft } from '../../state';
import { type BundleActNavParams, getRequestBundleNavParams } from '../bundleParams';
import { approverScreenOptions } from './approverScreenOptions';
import { useQuestionOfBundle } from './useQuestionOfBundle';

/** Who is to decide next about a bundle. */
export function RequestBundleSelectApprover({ route }: Pick<ScreenContext, 'route'>) {
  const params = getRequestBundleNavParams<BundleActNavParams>(route);
  const { requestBundleKey, fromRoute } = params;
  const dispatch = useThunkDispatch();
  const { approverFilter } = useAppSelector((state) => getDraft(state, requestBundleKey));

  function select({ approverUserKey, name, isCurrentStep }: ListedApprover) {
    const approver = { approverUserKey, name };
    dispatch(changeDraft(requestBundleKey, { approver, isCurrentStep }));
    dispatch(navigate(`${fromRoute}RequestBundleSubmitApprover`, { params }));
  }

  return (
    <Answered query={useQuestionOfBundle(params)}>
      {(question) => (
        <ApproverPage
          draft={{ approverFilter }}
          emptyText="No approvers available to request"
          leadsOn
          onOpenFilter={() =>
            dispatch(navigate(`${fromRoute}RequestBundleFilterApproverTags`, { params }))
          }
          onSelect={select}
          question={question}
        />
      )}
    </Answered>
  );
}

RequestBundleSelectApprover.navigationOptions = approverScreenOptions;
